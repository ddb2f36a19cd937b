/*
 * Lets the user name the copy of a field and choose whether its content comes along, then sends
 * the request. The outer component supplies the modal frame; the inner one holds the draft label,
 * the switch and the label last sent. The label is checked on each render, and the done button is
 * active only while there is no error. Pressing it passes label and switch to the function from
 * `useDuplicateField`, run by `saveAndClose`, which was given `onDone`.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { traitsOf } from '@/model/fields/fieldTypes';
import { isLabelFree } from '@/model/fields/isLabelFree';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { TooltipComponent } from '@/ui/feedback/TooltipComponent';
import { FieldIcon } from '@/ui/fields/FieldIcon';
import { useDraft } from '@/ui/hooks/useDraft';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { EditNameTextInput } from '@/ui/inputs/EditNameTextInput';
import { Switch } from '@/ui/inputs/Switch';
import { ThinDivider } from '@/ui/lists/dividers';
import { Duplicated } from '@/ui/sheets/Duplicated';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { trimTyped } from '@/utils/typedTexts';
import { getCopyLabel } from './getCopyLabel';
import { useDuplicateField } from './useDuplicateField';

/**
 * Used for the input and for the check in `getError`, so the two cannot drift apart.
 */
const MAX_LABEL_LENGTH = 50;

type Props = {
  field: FieldModel;
  onCancel: () => void;
  /** Called when the copy exists. */
  onDone: () => void;
};

/** Asks for the name of a field's copy. */
export function DuplicateFieldModal({ isVisible, ...props }: Props & { isVisible: boolean }) {
  return (
    <ModalWrapper
      testId="duplicate-field-modal"
      isVisible={isVisible}
      onClose={props.onCancel}
      isDefaultPaddings={false}
      borderRadius={16}
    >
      <DuplicateField {...props} />
    </ModalWrapper>
  );
}

const DuplicateField = observer(function DuplicateField({ field, onCancel, onDone }: Props) {
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const { id: applicationId, structure } = useRecordModalData().currentApplication;
  // Where values cannot be copied, the switch starts off and is disabled, so the request goes out
  // with `withData` false.
  const hasOwnValues = Boolean(traitsOf(field.field_type).cannotCopyValues);
  const [label, setLabel] = useDraft('name of the copy', () => getCopyLabel(field, structure));
  const duplicateField = useDuplicateField(field);
  const [withData, setWithData] = useState(!hasOwnValues);
  const { saveAndClose } = useSaveAndClose(onDone);
  /** The copy may be pushed before the answer, which may also be lost. */
  const [sentLabel, setSentLabel] = useState<string>();

  const getError = () => {
    if (!trimTyped(label)) return t('validation-errors.isEmpty');
    // The length counts the label as typed, before trimming: 49 letters and two trailing spaces
    // make 51 and give the error.
    if (label.length > MAX_LABEL_LENGTH) {
      return t('validation-errors.max-length', { $maxLength: MAX_LABEL_LENGTH });
    }
    // After "Budget Copy" has been sent, the structure may already hold it. Without the first
    // test, the user's own copy would make the label count as taken and block another attempt with
    // the same name.
    const isAllowed = trimTyped(label) === sentLabel || isLabelFree(label, structure);
    return isAllowed ? undefined : t('duplicate-field.unique-label');
  };
  const error = getError();

  const submit = () => {
    // Set before the request starts, so that the label is already exempt from the uniqueness check
    // if the copy appears while the answer is pending. It is trimmed as in `getError`, or the two
    // would not match.
    setSentLabel(trimTyped(label));
    return saveAndClose(() => duplicateField(trimTyped(label), withData), {
      applicationId,
      fieldSlug: field.slug,
    });
  };
  return (
    <>
      <ModalHeader
        hasTopBar
        title={t('duplicate-field.title')}
        onCancel={onCancel}
        rightComponent="done"
        isActiveRightComponent={!error}
        rightComponentAction={() => void submit()}
      />
      <ThinDivider />
      <Duplicated
        icon={<FieldIcon fieldType={field.field_type} width={24} height={24} primaryColor={color} />}
        title={field.label}
        duplicatedTitle={label}
      />
      <View style={{ paddingHorizontal: 16, paddingBottom: 16, gap: 24 }}>
        <EditNameTextInput
          value={label}
          onChangeText={setLabel}
          maxLength={MAX_LABEL_LENGTH}
          isError={error !== undefined}
          errorText={error}
        />
        <TooltipComponent hasTooltip={hasOwnValues} hint={t('duplicate-field.duplicate-content-disabled')}>
          <Switch
            label={t('duplicate-field.include-field-content')}
            value={withData}
            onChange={setWithData}
            disabled={hasOwnValues}
          />
        </TooltipComponent>
      </View>
    </>
  );
});
