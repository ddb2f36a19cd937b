import type { FieldActions } from '@/model/fields/FieldActions';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';

/** The route parameters of the sheet that creates or edits a field. */
export interface CreateFieldRouteParams {
  plenxContext: SolutionIdContextValue;
  /** The key of the sheet's entry in the field store. */
  fieldModalKey: string;
  fieldAction: FieldActions;
  /** False when the new field becomes a column of a sub-items field. */
  shouldCreateField?: boolean;
  /** The field after which a new one is inserted; without it, the new field is the last. */
  originSlug?: string;
  /** The columns beside the new one, when it becomes a column of a sub-items field. */
  fieldsStructure?: FieldModel[];
  /** The field whose sheet opened this one. */
  previousFieldType?: { name?: FieldType; slug?: string };
  /** The key of the record form below the sheet, if there is one. */
  modalKey?: string;
  solution?: SolutionModel;
  /** Called after the new field was added. */
  onFieldCreate?: () => void;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    CreateField: CreateFieldRouteParams;
  }
}
