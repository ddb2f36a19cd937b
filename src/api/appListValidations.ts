import * as v from 'valibot';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { createRepairingValidations, NumberInText, TextOrNumber } from './repairs';

const item = { id: v.string(), name: TextOrNumber, order: NumberInText, hidden: v.nullish(v.boolean()) };
const AppListItemModel = v.looseObject(item);
export type AppListItemModel = v.InferOutput<typeof AppListItemModel>;

/** Validates the applications in a solution's tab bar, for the loaded list and for pushed changes. */
export const appListValidations = {
  ...createRepairingValidations<AppListItemModel>(AppListItemModel, DataValidationScope.AppList),
  updateModel: v.looseObject({ ...v.partial(v.object(item)).entries, id: item.id }),
};
