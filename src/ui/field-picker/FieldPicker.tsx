import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { isNestedFieldByFieldStructure } from '@/model/fields/nestedFields';
import { isFieldAvailable } from '@/model/reports/filterFields';
import { ViewControlType } from '@/model/reports/ViewControlType';
import { isIOS } from '@/platform/device';
import { useSearch } from '@/utils/useSearch';
import { FieldItem } from '../fields/FieldItem';
import { useComponentSize } from '../hooks/useComponentSize';
import { useDraft } from '../hooks/useDraft';
import { SearchInput } from '../inputs/SearchInput';
import { ThinDivider } from '../lists/dividers';
import { GrowingRows } from '../lists/GrowingRows';
import { ModalHeader } from '../sheets/ModalHeader';
import { makeStyles } from '../theme/makeStyles';
import { InactiveItemWrapper } from './InactiveItemWrapper';
import { NestedFieldItem } from './NestedFieldItem';

export type FieldPickerProps = {
  headerTitle: string;
  availableFields: FieldModel[];
  /** Empty string when none is selected. */
  selectedSlug: string;
  /** Whether nested fields of compound fields can be selected. */
  shouldDisplayNestedFields?: boolean;
  /** Whether to disable fields that cannot be filtered by. */
  shouldCheckFieldForAvailable?: boolean;
  /** Disables the fields that cannot be used for this purpose. */
  viewControlType?: ViewControlType;
  /** Offers "No Selection", which selects the empty string. */
  hasNoSelection?: boolean;
  /** A press on a field confirms it, so there is no `Done` button. */
  choosesOnPress?: boolean;
  /** Shows a button that closes the picker without a choice. */
  onCancel?: () => void;
  /** Receives the selected slug; an empty string when none is selected. */
  onDone: (slug: string) => void;
};

const MOST_FIELDS_WITHOUT_SEARCH = 4;

/** The row "No Selection", with the icon of a plain field. */
const noField: FieldModel = { slug: '', label: '', field_type: FieldType.textfield, params: {} };

/** What a disabled field does not support; sort and group fields are disabled without an explanation. */
const refusedUses: Partial<Record<ViewControlType, string>> = {
  filter: 'filter.disable-filtering-field',
  spotlight: 'spotlight.disable-spotlight-field',
};

const useStyles = makeStyles(() => ({
  picker: { flex: 1 },
  search: { paddingHorizontal: 16, paddingBottom: 12 },
  list: { paddingHorizontal: 16, paddingBottom: 24 },
}));

/** Selects one field. */
export const FieldPicker = observer(function FieldPicker({
  headerTitle,
  availableFields,
  selectedSlug,
  shouldDisplayNestedFields,
  shouldCheckFieldForAvailable,
  viewControlType = shouldCheckFieldForAvailable ? ViewControlType.Filter : undefined,
  hasNoSelection,
  choosesOnPress,
  onCancel,
  onDone,
}: FieldPickerProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const [activeSlug, setActiveSlug] = useDraft(headerTitle, () => selectedSlug);
  const [fields, query, setQuery] = useSearch(availableFields, '', 'label');
  const [{ width }, onLayout] = useComponentSize();
  const refusedUse = viewControlType && refusedUses[viewControlType];
  const select = choosesOnPress ? onDone : setActiveSlug;

  const renderField = (field: FieldModel) => {
    const isAvailable = !viewControlType || isFieldAvailable(field, viewControlType);
    if (shouldDisplayNestedFields && isAvailable && isNestedFieldByFieldStructure(field)) {
      return (
        <NestedFieldItem
          key={field.slug}
          parentField={field}
          selectedFieldSlug={activeSlug}
          onSelectedItem={({ slug }) => select(slug)}
        />
      );
    }
    return (
      <InactiveItemWrapper
        key={field.slug}
        hasTooltip={!isAvailable && refusedUse !== undefined}
        description={t('validation-errors.view-control-field-disabled-message', {
          $viewControl: refusedUse ? t(refusedUse) : '',
        })}
        modalWidth={width}
      >
        <FieldItem
          field={field}
          activeFieldSlug={activeSlug}
          isAvailable={isAvailable}
          onChange={() => select(field.slug)}
        />
      </InactiveItemWrapper>
    );
  };

  return (
    <View style={styles.picker}>
      <ModalHeader
        title={headerTitle}
        hasTopBar={isIOS}
        leftComponent={onCancel ? 'cancel' : 'none'}
        onCancel={onCancel}
        rightComponent={choosesOnPress ? 'none' : 'done'}
        onClose={() => onDone(activeSlug)}
      />
      {availableFields.length > MOST_FIELDS_WITHOUT_SEARCH ? (
        <View style={styles.search}>
          <SearchInput value={query} onInputChange={setQuery} placeholder={t('group.findField')} />
        </View>
      ) : null}
      <ThinDivider />
      <ScrollView
        onLayout={onLayout}
        role="radiogroup"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
      >
        {hasNoSelection ? (
          <FieldItem
            field={{ ...noField, label: t('kanban-column.no-selection') }}
            activeFieldSlug={activeSlug}
            isAvailable
            onChange={() => select(noField.slug)}
          />
        ) : null}
        <GrowingRows>{fields.map(renderField)}</GrowingRows>
      </ScrollView>
    </View>
  );
});
