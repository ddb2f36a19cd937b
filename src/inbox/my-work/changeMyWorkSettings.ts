import { MyWorkService } from '@/api/MyWorkService';
import type { MyWorkAssignment } from '@/model/inbox/MyWorkAssignment';
import { defaultMyWorkSettings, type MyWorkSettingsModel } from '@/model/inbox/MyWorkSettingsModel';
import { changeStored, type SharedThing } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';

export const settingsKey = (type: MyWorkAssignment) => `my-work settings ${type}`;

/** The settings of a tab, which the member's devices share. A request contains all of them. */
function sharedSettings(type: MyWorkAssignment): SharedThing<MyWorkSettingsModel> {
  const { myWorkSettingsStore } = getStores();
  const find = (all: MyWorkSettingsModel[]) =>
    all.find((settings) => settings.type === type) ?? { ...defaultMyWorkSettings, type };
  return {
    key: settingsKey(type),
    name: '',
    read: async () => find(await MyWorkService.getSettings()),
    write: (changed) => MyWorkService.updateSettings(type, changed),
    getHeld: () => find(myWorkSettingsStore.myWorkSettings),
    setHeld(changed) {
      const others = myWorkSettingsStore.myWorkSettings.filter((settings) => settings.type !== type);
      myWorkSettingsStore.updateMyWorkSettings([...others, changed]);
    },
  };
}

/** Applies once it is saved. */
export async function changeSort(type: MyWorkAssignment, sort: MyWorkSettingsModel['sort']): Promise<void> {
  await changeStored(sharedSettings(type), (settings) => ({ ...settings, sort }));
}

/** Applies at once, and is taken back when it cannot be saved. */
export async function changeGroupBy(
  type: MyWorkAssignment,
  group_by: MyWorkSettingsModel['group_by'],
): Promise<void> {
  await changeStored(sharedSettings(type), (settings) => ({ ...settings, group_by }), {
    isShownAtOnce: true,
  });
}
