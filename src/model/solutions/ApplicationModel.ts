/*
 * Describes one application within a solution: its fields, the layout that arranges them in the
 * record form, and its permissions. It also supplies a blank application whose layout already has
 * a branch for every mode.
 */
import { deepFreeze } from '@/utils/deepFreeze';
import type { FieldModel } from '../fields/FieldModel';
import { Mode } from './Mode';
import { PermissionsLevel } from './PermissionsLevel';
import type { PermissionsModel } from './PermissionsModel';
import type { StructureLayout } from './StructureLayout';

export interface ApplicationModel {
  id: string;
  name: string;
  slug: string;
  order: number;
  solution: string;
  hidden?: boolean | null;
  primary_field?: string;
  structure: FieldModel[];
  structure_layout: StructureLayout;
  settings: { call_log: string; emails: string; meeting_notes: string };
  permissions?: PermissionsModel;
}

/**
 * One shared object, hence `deepFreeze`: build new nested lists and objects instead of changing
 * these. All three layout branches are present, so switching `mode` finds empty lists rather than
 * undefined.
 */
export const defaultApplication: ApplicationModel = deepFreeze<ApplicationModel>({
  id: '',
  name: '',
  slug: '',
  order: 0,
  solution: '',
  structure: [],
  structure_layout: {
    mode: Mode.fiftyFifty,
    fifty_fifty: { rows: [], sections: [] },
    seventy_thirty: { seventy: [], seventy_sections: [], thirty: [], thirty_sections: [] },
    single_column: { rows: [], sections: [] },
  },
  settings: { call_log: '', emails: '', meeting_notes: '' },
  permissions: { level: PermissionsLevel.Teams, members: [], teams: [], owners: [] },
});
