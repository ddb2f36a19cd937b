import { NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import { TextFieldConfig } from '@/fields/configs/TextFieldConfig';
import { FieldActions } from '@/model/fields/FieldActions';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import type { FieldTypeRecord } from '@/model/fields/FieldTypeRecord';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import type { CreateFieldRouteParams } from './CreateFieldRouteParams';

const noFields: FieldModel[] = [];

/** The field that the current sheet edits; outside of a sheet, a new text field. */
export function useFieldHook() {
  const { fieldStore } = useStores();
  const { currentApplication } = useRecordModalData();
  const params: Partial<CreateFieldRouteParams> = useContext(NavigationRouteContext)?.params ?? {};
  const {
    fieldModalKey = '',
    fieldAction = FieldActions.addNewField,
    shouldCreateField = true,
    fieldsStructure = noFields,
  } = params;

  const entry = fieldStore.fieldModals[fieldModalKey];
  const fieldType: FieldTypeRecord = entry?.fieldType ?? TextFieldConfig;
  const isChange = fieldAction === FieldActions.modifyField;
  // In a record's form, others may add columns in the meantime.
  const subItems = currentApplication.structure.find(({ slug }) => slug === fieldStore.subItemFieldActionId);
  const structure = shouldCreateField
    ? currentApplication.structure
    : (subItems?.params.structure ?? fieldsStructure);
  // Every table has a hidden auto number field: showing it looks like adding a new one.
  const isHiddenAutoNumber =
    fieldType.name === FieldType.autonumberfield &&
    structure.some(({ slug, params: stored }) => slug === fieldType.slug && stored?.hidden);

  return {
    fieldModalKey,
    fieldType,
    /** The edited field as it was when the sheet opened, also after a change of its type. */
    openedField: isChange ? (entry?.openedField ?? entry?.fieldType) : undefined,
    fieldSlug: fieldType.slug,
    fieldAction,
    isModifyField: isChange && !isHiddenAutoNumber,
    shouldCreateField,
    originSlug: params.originSlug,
    /** The fields beside this one, as they are now. */
    structure,
    previousFieldType: params.previousFieldType,
    onFieldCreate: params.onFieldCreate,
  };
}
