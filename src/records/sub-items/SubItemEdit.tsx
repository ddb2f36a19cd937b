import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import type { SubItem } from '@/fields/configs/SubItemsFieldConfig';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { useParams } from '@/navigation/useParams';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { randomUUID } from '@/platform/randomUUID';
import { useStores } from '@/stores/useStores';
import { HeaderDivider } from '@/ui/lists/dividers';
import { FooterControls } from '@/ui/sheets/FooterControls';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { upsertArray } from '@/utils/lists';
import { Controls } from '../controls/Controls';
import { RecordFormContext } from '../form/RecordFormContext';
import { useRegisterFields } from '../form/useRegisterFields';
import { RecordModals } from '../modals/RecordModals';
import { newRecordTemplate } from '../newRecordTemplate';
import { useLeaveConfirmation } from '../saving/useLeaveConfirmation';
import { useForgetOnClose } from '../useForgetOnClose';
import { isAwaitingMember, useNewDefaults } from '../useNewDefaults';
import { createSubItemsValue, getItems } from './subItemsValue';

const ID_LENGTH = 24;

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  screen: {
    flex: 1,
    backgroundColor: isLightTheme ? colors.container.background : colors.materialColorPalette.colorBackground,
  },
  list: { flex: 1 },
  content: { padding: 12 },
  card: {
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorSurface,
  },
  divider: {
    height: 1,
    marginLeft: 16,
    opacity: 0.6,
    backgroundColor: isLightTheme ? colors.dividers.bottomBarDivider : colors.dividers.headerDivider,
  },
}));

const hasDefault = ({ params }: FieldModel) => params.default_value === 0 || Boolean(params.default_value);

/** The form of one item of a sub-items field. "Done" writes the item to the record's form. */
export const SubItemEdit = observer(function SubItemEdit() {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { fieldStore, memberStore, recordStore } = useStores();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const params = useParams('subItemEdit');
  const { formMethods: recordForm, recordId, editModalId, position, modalKey, formKey } = params;
  const tags = recordStore.recordModals.get(formKey)?.editModal.tags;
  useLayoutEffect(() => {
    // They may arrive only after the screen has opened.
    if (tags) recordStore.setRecordModalTags(modalKey, tags);
  }, [recordStore, modalKey, tags]);
  const field = recordForm.getField(params.field.slug) ?? params.field;
  const columns = useMemo(
    () => field.params.structure?.filter((column) => column.field_type !== FieldType.autonumberfield) ?? [],
    [field],
  );
  const [item] = useState(() =>
    getItems(recordForm.getValue(field.slug)).find(({ id }) => id === editModalId),
  );
  const withDefault = useMemo(() => (item ? [] : columns.filter(hasDefault)), [item, columns]);
  const [defaults] = useState(() => newRecordTemplate({ structure: withDefault }, memberStore));
  const getOtherItems = () => getItems(recordForm.getValue(field.slug)).filter(({ id }) => id !== item?.id);
  const form = useRegisterFields(columns, item ?? defaults, { getOtherItems });
  useNewDefaults(form, withDefault);
  const emptyItem = Object.fromEntries(columns.map(({ slug }) => [slug, undefined]));

  const save = (leave: () => void = navigation.goBack) => {
    fieldStore.triggerRichTextBlur();
    const id = item?.id ?? randomUUID().replaceAll('-', '').slice(0, ID_LENGTH);
    const items = getItems(recordForm.getValue(field.slug));
    if (!item || form.hasChanges) {
      // Others may have changed the item since it was opened. What they have emptied may be missing.
      const stored = items.find((other) => other.id === id);
      if (stored) form.setStoredValues({ ...emptyItem, ...stored });
      const saved: SubItem = { ...form.values, id };
      recordForm.setValue(field.slug, createSubItemsValue(upsertArray(items, saved, 'id')));
    }
    form.reset();
    leave();
  };
  useLeaveConfirmation(form, save, true);
  useForgetOnClose();

  return (
    <RecordFormContext.Provider value={form}>
      <View testID="sub-item-edit" style={styles.screen}>
        <ModalHeader
          title={t('field-types.subItems.add-edit-modal-title', { count: position + 1 })}
          leftComponent="back"
          onCancel={navigation.goBack}
          rightComponent={item ? 'update' : 'none'}
          rightComponentAction={() => save()}
        />
        <HeaderDivider />
        <KeyboardScrollView
          keyboardShouldPersistTaps="handled"
          style={styles.list}
          contentContainerStyle={styles.content}
        >
          <View style={styles.card}>
            {columns.map((column, index) => (
              <View key={column.slug}>
                {index > 0 ? <View style={styles.divider} /> : null}
                <Controls field={column} params={column.params} recordId={recordId} isSubItem />
              </View>
            ))}
          </View>
        </KeyboardScrollView>
        {item ? null : (
          <FooterControls
            primaryColor={adaptiveSolutionColor}
            leftButton={{ label: t('common.cancel'), onPress: navigation.goBack }}
            rightButton={{
              label: t('common.add'),
              isDisabled: isAwaitingMember(withDefault),
              onPress: () => save(),
            }}
          />
        )}
      </View>
      <RecordModals structure={columns} />
    </RecordFormContext.Provider>
  );
});
