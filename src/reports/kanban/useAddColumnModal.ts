import { useState } from 'react';
import { ApplicationService } from '@/api/ApplicationService';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { saveFieldDefinition } from '@/stores/saveFieldDefinition';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useWorkspacePermissions } from '@/stores/useWorkspacePermissions';
import { withBusy } from '@/stores/withBusy';
import { mergeLists } from '@/utils/lists';

const fieldTypes: readonly FieldType[] = [FieldType.statusfield, FieldType.singleselectfield];

/** The sheet that adds columns to a board: it edits the choices of the field. Undefined where nobody can add any. */
export function useAddColumnModal({ field }: { field: FieldModel }) {
  const { currentApplication } = useCurrentSolution();
  const { permissions } = useWorkspacePermissions();
  const [isVisible, setIsVisible] = useState(false);
  if (!fieldTypes.includes(field.field_type) || !permissions.canEditSolution) return undefined;
  const hide = () => setIsVisible(false);

  return {
    buttonProps: { onPress: () => setIsVisible(true) },
    modalProps: {
      field,
      isVisible,
      onClose: hide,
      /** Stores what changed since `opened`; the sheet stays open when that fails. */
      async onSubmit(opened: readonly ChoiceModel[], choices: readonly ChoiceModel[]) {
        const change = (stored: FieldModel): FieldModel => ({
          ...stored,
          params: {
            ...stored.params,
            choices: mergeLists(opened, choices, stored.params.choices ?? [], ({ value }) => value),
          },
        });
        const isSaved = await withBusy(() =>
          saveFieldDefinition(currentApplication, field.slug, change, (changed) =>
            ApplicationService.changeField(changed, currentApplication.id),
          ),
        );
        if (isSaved) hide();
      },
    },
  };
}
