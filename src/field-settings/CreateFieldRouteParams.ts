import type { FieldActions } from '@/model/fields/FieldActions';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';

/** The route of the sheet in which a field is added or changed. */
export interface CreateFieldRouteParams {
  plenxContext: SolutionIdContextValue;
  /** The key of the sheet's entry in the field store. */
  fieldModalKey: string;
  fieldAction: FieldActions;
  /** False when the new field goes into the structure of a sub-items field. */
  shouldCreateField?: boolean;
  /** The fields among which a new one is added. */
  fieldsStructure?: FieldModel[];
  /** The application whose field is changed. */
  application?: ApplicationModel;
  /** The field being changed; after a change of type, as it will be. */
  fieldToMigrateInstance?: FieldModel;
  /** The type of that field as it is stored. */
  migratedFieldType?: FieldType;
  /** The field of the sheet from which this one was opened. */
  previousFieldType?: { name?: FieldType; slug?: string };
  /** The key of the record form below the sheet, if there is one. */
  modalKey?: string;
  recordModalKey?: string;
  solution?: SolutionModel;
  handleDeleteField?: (application: ApplicationModel, slug: string) => void;
  /** Runs once a new field is in place. */
  onFieldCreate?: () => void;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    CreateField: CreateFieldRouteParams;
  }
}
