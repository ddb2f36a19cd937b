import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { traitsOf } from '@/model/fields/fieldTypes';
import { UserFieldEntriesAllowed } from '@/model/fields/UserFieldEntriesAllowed';
import { useCurrentSolution } from '@/stores/useCurrentSolution';

/** Whether the field's values can be the columns of a board. */
function isKanbanField({ field_type: type, params }: FieldModel): boolean {
  if (params.hidden || !traitsOf(type).canDivideBoard) return false;
  return type !== FieldType.userfield || params.entries_allowed === UserFieldEntriesAllowed.single;
}

/** The fields that divide the current report's board into columns and swimlanes. */
export function useKanban() {
  const { currentApplication, currentReport } = useCurrentSolution();
  const { structure } = currentApplication;
  const { columnFieldSlug, swimlaneFieldSlug } = currentReport.state?.stackByWindow ?? {};
  const findField = (slug: string | null | undefined) =>
    slug ? structure.find((field) => field.slug === slug) : undefined;
  const groupableFields = structure.filter(isKanbanField);
  return {
    /** The fields that can be the columns or swimlanes of a board. */
    getAllKanbanFields: groupableFields,
    kanbanField: findField(columnFieldSlug) ?? groupableFields[0],
    swimlaneField: findField(swimlaneFieldSlug),
  };
}
