import { useState } from 'react';
import { mergeChoices } from '@/fields/mergeChoices';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { trimLabels } from '@/model/fields/newChoice';
import { changeStored, isUncertain } from '@/stores/changeStored';
import { sharedChoices } from '@/stores/sharedApplication';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { useConfirmLosses } from '@/ui/fields/useConfirmLosses';
import { useDeletedNotice } from '@/ui/hooks/useDeletedNotice';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { isEqual } from '@/utils/lists';

const fieldTypes: readonly FieldType[] = [FieldType.statusfield, FieldType.singleselectfield];

/** The sheet that adds columns to a board: it edits the choices of the field. Undefined where nobody can add any. */
export function useAddColumnModal({ field: shownField }: { field: FieldModel }) {
  const { currentApplication } = useCurrentSolution();
  const { permissions } = useWorkspacePermissions();
  // Others may give the board another column field while the sheet is open.
  const [edited, setEdited] = useState<FieldModel>();
  const hide = () => setEdited(undefined);
  const latest =
    edited &&
    currentApplication.structure.find(
      ({ slug, field_type: type }) => slug === edited.slug && fieldTypes.includes(type),
    );
  useDeletedNotice(!edited || latest !== undefined, edited?.label ?? '', hide);
  const confirmLosses = useConfirmLosses();
  const { isSaving, saveAndClose } = useSaveAndClose(hide, { keepsOpened: edited !== undefined });
  const canAdd = fieldTypes.includes(shownField.field_type) && permissions.canEditSolution;
  if (!canAdd && !edited) return undefined;
  const field = latest ?? edited ?? shownField;
  return {
    buttonProps: { onPress: () => setEdited(shownField) },
    modalProps: {
      field,
      isSaving,
      isVisible: edited !== undefined,
      onClose: hide,
      /** Stores what changed since `opened`; the sheet stays open when that fails. */
      async onSubmit(opened: readonly ChoiceModel[], choices: readonly ChoiceModel[]) {
        const thing = sharedChoices(currentApplication.id, field);
        if (isEqual(opened, choices) && !isUncertain(thing)) {
          hide();
          return;
        }
        const change = (stored: FieldModel): FieldModel => {
          const { field_type: type, params } = stored;
          const merged = mergeChoices(type, opened, trimLabels(choices), params.choices ?? []);
          return { ...stored, params: { ...params, choices: [...merged] } };
        };
        if (!(await confirmLosses(currentApplication, field, change(field)))) return;
        await saveAndClose(() => changeStored(thing, change), {
          applicationId: currentApplication.id,
        });
      },
    },
  };
}
