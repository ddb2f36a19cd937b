/*
 * Holds how one tab of the work list is grouped and sorted, and the settings to start from.
 */
import { deepFreeze } from '@/utils/deepFreeze';
import { SortDirection } from '../reports/SortDirection';
import { MyWorkAssignment } from './MyWorkAssignment';
import { MyWorkHeaderTypes } from './MyWorkHeaderTypes';

export interface MyWorkSettingsModel {
  /** Null when not grouped. */
  group_by: MyWorkHeaderTypes | null;
  /**
   * Unlike `group_by`, this cannot be null: there is always a field and a direction.
   */
  sort: { direction: SortDirection; field: MyWorkHeaderTypes };
  /** The tab that the settings belong to. */
  type: MyWorkAssignment;
}

/**
 * One shared, frozen object: to change a setting, copy it, and copy `sort` as well.
 */
export const defaultMyWorkSettings: MyWorkSettingsModel = deepFreeze({
  group_by: null,
  sort: { direction: SortDirection.asc, field: MyWorkHeaderTypes.priority },
  type: MyWorkAssignment.open,
});
