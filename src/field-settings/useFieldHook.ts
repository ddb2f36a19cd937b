import { NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import { TextFieldConfig } from '@/fields/configs/TextFieldConfig';
import { FieldActions } from '@/model/fields/FieldActions';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import type { FieldTypeRecord } from '@/model/fields/FieldTypeRecord';
import { useStores } from '@/stores/useStores';
import type { CreateFieldRouteParams } from './CreateFieldRouteParams';

const noFields: FieldModel[] = [];

/**
 * What the field sheet around a screen is editing; outside of one, a new text field. The tabs of the sheet
 * know only its key: there nothing counts as a change. Call it inside `observer`.
 */
export function useFieldHook() {
  const { fieldStore } = useStores();
  const params: Partial<CreateFieldRouteParams> = useContext(NavigationRouteContext)?.params ?? {};
  const { fieldModalKey = '', fieldAction = FieldActions.addNewField, application } = params;

  const entry = fieldStore.fieldModals[fieldModalKey];
  const fieldType: FieldTypeRecord = entry?.fieldType ?? TextFieldConfig;
  const isChange = fieldAction === FieldActions.modifyField;
  const structure = (isChange ? application?.structure : undefined) ?? params.fieldsStructure ?? noFields;
  // The auto number that every table has hidden looks new when it is brought to light.
  const isHiddenAutoNumber =
    fieldType.name === FieldType.autonumberfield &&
    structure.some(({ slug, params: stored }) => slug === fieldType.slug && stored?.hidden);

  return {
    fieldModalKey,
    fieldType,
    fieldSlug: fieldType.slug,
    fieldLabel: params.fieldToMigrateInstance?.label ?? '',
    isVisible: entry?.isVisible ?? false,
    fieldAction,
    isModifyField: isChange && !isHiddenAutoNumber,
    shouldCreateField: params.shouldCreateField ?? true,
    structure,
    application,
    recordModalKey: params.recordModalKey ?? '',
    previousFieldType: params.previousFieldType,
    handleDeleteField: params.handleDeleteField,
    onFieldCreate: params.onFieldCreate,
  };
}
