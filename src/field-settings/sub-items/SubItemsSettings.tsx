/*
 * Lays out the settings page of a sub-items field: a sample of the table, the number of shown
 * columns and a list to reorder them. The values live in the sheet's form and are reached through
 * `useSetting`, with the standards of the registry handed over for each. The options button opens
 * a further screen on the same form, so what is changed there shows up here without being passed
 * back.
 */
import { observer } from 'mobx-react-lite';
import { useFormContext } from 'react-hook-form';
import { View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import { useTranslation } from '@/i18n/useTranslation';
import { CreateFieldScreens } from '@/navigation/routes';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { Badge } from '@/ui/feedback/Badge';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { readableColor } from '@/ui/theme/readableColor';
import { SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { DisplayedFields } from '../controls/DisplayedFields';
import { DisplayFormatBox } from '../controls/DisplayFormatBox';
import { Label } from '../controls/SettingTexts';
import { useSetting } from '../controls/useSetting';
import { SampleTable } from './SampleTable';
import type { SubItemsForm } from './useSubItemsForm';

const useStyles = makeStyles(() => ({
  page: { paddingTop: 32, paddingBottom: 50 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 12 },
  options: { marginLeft: 'auto' },
}));

export const SubItemsSettings = observer(function SubItemsSettings() {
  const styles = useStyles();
  const { t } = useTranslation();
  // One ref for two users: the scroll view it is attached to, and the list, which gets it for
  // reordering inside that view.
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  const openSheet = useOpenSheet();
  // The same form object under a narrower type, which knows just the three settings of sub-items.
  // It is handed on as it is, so the options screen edits this form and not a copy.
  const formMethods = useFormContext() as unknown as SubItemsForm;
  const standard = useStores().fieldsRegistryStore.fieldsRegistry.subitemsfield?.params;
  // The registry may have no entry for this type. The empty lists keep the page rendering in that
  // case.
  const views = standard?.field_views ?? [];
  const [structure] = useSetting('structure', standard?.structure ?? []);
  // The standard columns are those of the first standard view. Reordering the list writes the
  // slugs back through `setVisible`.
  const [visible, setVisible] = useSetting('visible_fields', views[0]?.visible_fields ?? []);
  // The result is dropped because this page shows no views. Sort and filter are edited in them by
  // way of `useSubItemsForm`.
  useSetting('field_views', views);
  return (
    <Animated.ScrollView
      ref={scroller}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.page}
    >
      <DisplayFormatBox>
        <SampleTable />
      </DisplayFormatBox>
      <View style={styles.title}>
        <Label mb={0}>{t('modals.fields-to-display')}</Label>
        <Badge value={visible.length} />
        <Touchable
          testID="sub-items-options"
          hitSlop={12}
          onPress={() => openSheet(CreateFieldScreens.options, { formMethods })}
          style={styles.options}
        >
          <SmallFont style={{ color: readableColor(adaptiveSolutionColor, theme) }}>
            {t('options.title')}
          </SmallFont>
        </Touchable>
      </View>
      <DisplayedFields slugs={visible} structure={structure} onReorder={setVisible} scroller={scroller} />
    </Animated.ScrollView>
  );
});
