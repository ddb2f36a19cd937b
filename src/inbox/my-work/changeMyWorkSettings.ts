import { MyWorkService } from '@/api/MyWorkService';
import type { MyWorkAssignment } from '@/model/inbox/MyWorkAssignment';
import { defaultMyWorkSettings, type MyWorkSettingsModel } from '@/model/inbox/MyWorkSettingsModel';
import { getStores } from '@/stores/getStores';

type Change = Partial<Pick<MyWorkSettingsModel, 'group_by' | 'sort'>>;

function getSettings(type: MyWorkAssignment): MyWorkSettingsModel {
  const { myWorkSettings } = getStores().myWorkSettingsStore;
  return myWorkSettings.find((settings) => settings.type === type) ?? { ...defaultMyWorkSettings, type };
}

function storeChange(type: MyWorkAssignment, change: Change): void {
  const { myWorkSettings, updateMyWorkSettings } = getStores().myWorkSettingsStore;
  const others = myWorkSettings.filter((settings) => settings.type !== type);
  updateMyWorkSettings([...others, { ...getSettings(type), ...change }]);
}

let lastChange: Promise<unknown> = Promise.resolve();

/**
 * A request contains all settings of a tab. So each is built after the one before has been answered, or two quick
 * changes would undo each other.
 */
function send(type: MyWorkAssignment, change: Change): Promise<void> {
  const request = lastChange.then(() =>
    MyWorkService.updateSettings(type, { ...getSettings(type), ...change }),
  );
  lastChange = request.catch(() => undefined);
  return request;
}

/** Applies once it is saved. */
export async function changeSort(type: MyWorkAssignment, sort: MyWorkSettingsModel['sort']) {
  await send(type, { sort });
  storeChange(type, { sort });
}

/** Applies at once, and is taken back when it cannot be saved. */
export async function changeGroupBy(type: MyWorkAssignment, group_by: MyWorkSettingsModel['group_by']) {
  const { group_by: before } = getSettings(type);
  storeChange(type, { group_by });
  try {
    await send(type, { group_by });
  } catch (error) {
    if (getSettings(type).group_by === group_by) storeChange(type, { group_by: before });
    throw error;
  }
}
