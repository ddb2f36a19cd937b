import * as v from 'valibot';
import { DataValidationScope } from '@/platform/DataValidationScope';
import { createValidations } from './payloadValidation';

const item = { id: v.string(), name: v.string(), order: v.number(), hidden: v.optional(v.boolean()) };
const AppListItemModel = v.looseObject(item);
export type AppListItemModel = v.InferOutput<typeof AppListItemModel>;

/** What the strip of a solution's applications is made of, as a list and as pushed changes. */
export const appListValidations = {
  ...createValidations(AppListItemModel, DataValidationScope.AppList),
  updateModel: v.looseObject({ ...v.partial(v.object(item)).entries, id: item.id }),
};
