/*
 * Edits the value of a condition on a files field. With `file_type_is` the user picks one type in
 * a searchable sheet; with other comparisons they type a text. The types come from the fields
 * registry in the store, and their labels pass through `ownText` with a translation key. Whether
 * the sheet is open is local state, while the picked value goes straight to `onChange` and comes
 * back as `value`, which decides the row's label and the checked option.
 */
import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { ownText } from '@/i18n/writing';
import { FieldType } from '@/model/fields/FieldType';
import { Comparisons } from '@/model/reports/Comparisons';
import { useStores } from '@/stores/useStores';
import { Touchable } from '@/ui/buttons/Touchable';
import { CheckCircle } from '@/ui/lists/CheckCircle';
import { ChooserSheet } from '@/ui/sheets/ChooserSheet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { lookUp } from '@/utils/lookUp';
import { TextInput } from './TextInput';
import type { ValueInputProps } from './ValueInputProps';
import { ValueRow } from './ValueRow';

type FileTypeOption = { label: string; [key: string]: unknown };

const types = 'field-types.files-and-images.types';
/**
 * Keyed by a type's `value`, which `inOwnWords` looks up here: `pdf` leads to
 * `field-types.files-and-images.types.pdf`.
 */
const labelKeys = {
  archive: `${types}.archive`,
  image: `${types}.image`,
  music: `${types}.music`,
  other: `${types}.other`,
  pdf: `${types}.pdf`,
  powerpoint: `${types}.powerpoint`,
  spreadsheet: `${types}.spreadsheet`,
  video: `${types}.video`,
  word: `${types}.word`,
};

/** The platform names the types in English. */
const inOwnWords = (type: FileTypeOption): FileTypeOption => ({
  ...type,
  label: ownText(type.label, lookUp(labelKeys, type.value)),
});

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48 },
  label: { flex: 1, color: colors.texts.regular },
}));

/**
 * Serves the sheet as both key and name, because `label` is the one property typed as a string.
 * Labels therefore have to differ from each other.
 */
const getLabel = ({ label }: FileTypeOption) => label;

/** A kind of file, or a text to compare the file names with. */
export function FilesAndImagesInput(props: ValueInputProps) {
  return props.comparison === Comparisons.file_type_is ? (
    <FilesAndImagesTypeInputModal {...props} />
  ) : (
    <TextInput {...props} />
  );
}

const FilesAndImagesTypeInputModal = observer(function FilesAndImagesTypeInputModal({
  value,
  onChange,
}: ValueInputProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const [isChoosing, setIsChoosing] = useState(false);
  // Without a registry entry for file fields, `options` is empty, so the row shows its placeholder
  // even if a type is stored.
  const known = useStores().fieldsRegistryStore.fieldsRegistry[FieldType.filefield]?.file_types;
  const options = useMemo(() => (known ?? []).map(inOwnWords), [known]);
  const close = () => setIsChoosing(false);
  return (
    <>
      <ValueRow
        placeholder={t('field-types.files-and-images.find-value')}
        onPress={() => setIsChoosing(true)}
      >
        {options.find((type) => type.value === value)?.label}
      </ValueRow>
      <ChooserSheet
        testID="file-type-modal"
        isVisible={isChoosing}
        title={t('filter.choose-value')}
        items={options}
        keyOf={getLabel}
        nameOf={getLabel}
        hasSearch
        onClose={close}
        renderItem={(type) => (
          <Touchable
            testID={type.label}
            accessibilityRole="radio"
            aria-checked={type.value === value}
            onPress={() => {
              // One press is the whole choice: there is no draft and no "Done", unlike in the
              // inputs that use `useSelection`.
              close();
              onChange(type.value);
            }}
            style={styles.row}
          >
            <MediumFont style={styles.label}>{type.label}</MediumFont>
            {type.value === value ? <CheckCircle selected isDisabled /> : null}
          </Touchable>
        )}
      />
    </>
  );
});
