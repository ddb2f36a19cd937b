import { observer } from 'mobx-react-lite';
import { useFormContext } from 'react-hook-form';
import { getChoice } from '@/fields/choices';
import { plainText, statusOf } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { Modal } from '@/model/records/Modal';
import { useStores } from '@/stores/useStores';
import type { FieldCellProps } from './FieldCellProps';
import { CellFrame } from './parts/CellFrame';
import { EditField } from './parts/EditField';
import { LargeField } from './parts/LargeField';
import { SmallField } from './parts/SmallField';

export function StatusField({
  fieldValue,
  params,
  editable = false,
  isLarge = false,
  ...props
}: FieldCellProps) {
  const value = plainText(statusOf(fieldValue));
  if (!value && !editable) return <CellFrame {...props} isEmpty />;
  const choice = getChoice({ params }, value);
  if (isLarge) return <LargeStatus {...props} choice={choice} editable={editable} />;
  return (
    <SmallField
      value={choice?.label ?? ''}
      color={choice?.value_color}
      editable={editable}
      EmptyViewComponent={props.EmptyViewComponent}
      GroupViewComponent={props.GroupViewComponent}
    />
  );
}

type LargeStatusProps = Pick<FieldCellProps, 'slug' | 'editable' | 'enabled'> & { choice?: ChoiceModel };

/** The status in the record form; a press opens its editor. */
const LargeStatus = observer(function LargeStatus({
  choice,
  slug = '',
  editable,
  enabled = true,
}: LargeStatusProps) {
  const { t } = useTranslation();
  const { fieldEditorModalStore } = useStores();
  // Outside of a form the context is null, which the library's type omits.
  const form = useFormContext() as ReturnType<typeof useFormContext> | null;
  const message = form?.formState.errors[slug]?.message;
  const openEditor = () => fieldEditorModalStore.setFieldEditorModal(Modal.statusEditor);
  const look = {
    value: choice?.label ?? t('field-types.status.defaults.placeholder'),
    color: choice?.value_color,
    error: typeof message === 'string' ? message : '',
  };
  return editable ? (
    <EditField {...look} onPress={enabled ? openEditor : undefined} />
  ) : (
    <LargeField {...look} disabled={!enabled} onPress={openEditor} />
  );
});
