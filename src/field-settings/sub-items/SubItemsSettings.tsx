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
import { ExtraSmallFont, SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { DisplayedFields } from '../controls/DisplayedFields';
import { DisplayFormatBox } from '../controls/DisplayFormatBox';
import { Label } from '../controls/SettingTexts';
import { useSetting } from '../controls/useSetting';
import type { SubItemsForm } from './useSubItemsForm';

const useStyles = makeStyles(({ colors }) => ({
  page: { paddingTop: 32, paddingBottom: 50 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 12 },
  options: { marginLeft: 'auto' },
  table: { flex: 1, gap: 8, paddingVertical: 12 },
  row: { flexDirection: 'row', gap: 12 },
  cell: { flex: 1 },
  bar: { flex: 1, height: 8, borderRadius: 4, backgroundColor: colors.icon.lightGrey, opacity: 0.5 },
}));

/** An example of the table inside a record. */
function SampleTable() {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View style={styles.table}>
      <View style={styles.row}>
        {['name', 'description', 'date'].map((name) => (
          <ExtraSmallFont key={name} numberOfLines={1} style={styles.cell}>
            {t(`field-types.subItems.fieldLabels.${name}`)}
          </ExtraSmallFont>
        ))}
      </View>
      {[1, 2].map((row) => (
        <View key={row} style={styles.row}>
          {[1, 2, 3].map((column) => (
            <View key={column} style={styles.bar} />
          ))}
        </View>
      ))}
    </View>
  );
}

export const SubItemsSettings = observer(function SubItemsSettings() {
  const styles = useStyles();
  const { t } = useTranslation();
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const { adaptiveSolutionColor, theme } = useAdaptiveSolutionColor();
  const openSheet = useOpenSheet();
  const formMethods = useFormContext() as unknown as SubItemsForm;
  const standard = useStores().fieldsRegistryStore.fieldsRegistry.subitemsfield?.params;
  const views = standard?.field_views ?? [];
  const [structure] = useSetting('structure', standard?.structure ?? []);
  const [visible, setVisible] = useSetting('visible_fields', views[0]?.visible_fields ?? []);
  useSetting('field_views', views);
  return (
    <Animated.ScrollView
      ref={scroller}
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
