import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { isNestedFieldByFieldStructure } from '@/model/fields/nestedFields';
import { isFieldAvailable } from '@/model/reports/filterFields';
import { ViewControlType } from '@/model/reports/ViewControlType';
import { isIOS } from '@/platform/device';
import { useSearch } from '@/utils/useSearch';
import { FieldItem } from '../fields/FieldItem';
import { useComponentSize } from '../hooks/useComponentSize';
import { SearchInput } from '../inputs/SearchInput';
import { ThinDivider } from '../lists/dividers';
import { ModalHeader } from '../sheets/ModalHeader';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';
import { InactiveItemWrapper } from './InactiveItemWrapper';
import { NestedFieldItem } from './NestedFieldItem';

export type FieldPickerProps = {
  headerTitle: string;
  availableFields: FieldModel[];
  /** Empty string when none is selected. */
  selectedSlug: string;
  /** Whether nested fields of compound fields can be selected. */
  shouldDisplayNestedFields: boolean;
  /** Whether to disable fields that cannot be filtered by. */
  shouldCheckFieldForAvailable: boolean;
  onDone: (slug: string) => void;
};

const MOST_FIELDS_WITHOUT_SEARCH = 4;

const useStyles = makeStyles(() => ({
  picker: { flex: 1 },
  search: { paddingHorizontal: 16, paddingBottom: 12 },
  list: { paddingHorizontal: 16, paddingBottom: 24 },
}));

/** Selects one field; `Done` confirms the selection. */
export const FieldPicker = observer(function FieldPicker({
  headerTitle,
  availableFields,
  selectedSlug,
  shouldDisplayNestedFields,
  shouldCheckFieldForAvailable,
  onDone,
}: FieldPickerProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { isLightTheme } = useTheme().currentTheme;
  const [activeSlug, setActiveSlug] = useState(selectedSlug);
  const [fields, query, setQuery] = useSearch(availableFields, '', 'label');
  const [{ width }, onLayout] = useComponentSize();
  const tooltip = t('validation-errors.view-control-field-disabled-message', {
    $viewControl: t('filter.disable-filtering-field'),
  });

  const renderField = (field: FieldModel) => {
    if (shouldDisplayNestedFields && isNestedFieldByFieldStructure(field)) {
      return (
        <NestedFieldItem
          key={field.slug}
          parentField={field}
          selectedFieldSlug={activeSlug}
          onSelectedItem={({ slug }) => setActiveSlug(slug)}
        />
      );
    }
    const isAvailable = !shouldCheckFieldForAvailable || isFieldAvailable(field, ViewControlType.Filter);
    return (
      <InactiveItemWrapper
        key={field.slug}
        hasTooltip={!isAvailable}
        description={tooltip}
        modalWidth={width}
      >
        <FieldItem
          field={field}
          activeFieldSlug={activeSlug}
          isAvailable={isAvailable}
          onChange={() => setActiveSlug(field.slug)}
        />
      </InactiveItemWrapper>
    );
  };

  return (
    <View style={styles.picker}>
      <ModalHeader
        title={headerTitle}
        hasTopBar={isIOS}
        leftComponent="none"
        rightComponent="done"
        onClose={() => onDone(activeSlug)}
      />
      {availableFields.length > MOST_FIELDS_WITHOUT_SEARCH ? (
        <View style={styles.search}>
          <SearchInput
            value={query}
            onInputChange={setQuery}
            placeholder={t('group.findField')}
            isInputTransparent={!isLightTheme}
          />
        </View>
      ) : null}
      <ThinDivider />
      <ScrollView
        onLayout={onLayout}
        role="radiogroup"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.list}
      >
        {fields.map(renderField)}
      </ScrollView>
    </View>
  );
});
