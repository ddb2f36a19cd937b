import { deepFreeze } from '@/utils/deepFreeze';
import { Colors } from '../colors/Colors';
import type { KavroDocValue } from '../fields/KavroDocValue';
import { PermissionsLevel } from './PermissionsLevel';
import type { PermissionsModel } from './PermissionsModel';

/** The list of solutions is loaded with only some of these keys. */
export interface SolutionModel {
  id: string;
  name: string;
  slug: string;
  hidden: boolean;
  logo_icon: string;
  logo_color: string;
  permissions: PermissionsModel;
  members_count?: number;
  last_access?: string | null;
  description?: KavroDocValue | null;
  created?: string;
  created_by?: string;
  updated?: string;
  updated_by?: string;
  /** When set, the solution is in the trash. */
  delete_date?: unknown;
  deleted_by?: string | null;
  /**
   * The member who has taken away this member's access; null when that or a deletion was missed. `delete_date` is set
   * too, so that no list has the solution.
   */
  access_removed_by?: string | null;
}

export const defaultSolution: SolutionModel = deepFreeze({
  id: '',
  slug: '',
  name: '',
  description: { data: {}, html: '' },
  logo_color: Colors.bBlue,
  logo_icon: 'fan',
  hidden: true,
  permissions: { level: PermissionsLevel.Teams, members: [], teams: [], owners: [] },
  members_count: 0,
  created: '',
  created_by: '',
  updated: '',
  updated_by: '',
  delete_date: null,
  deleted_by: null,
  last_access: null,
});
