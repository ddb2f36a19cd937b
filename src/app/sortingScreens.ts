export { ModifyFields } from '@/records/layout-editing/ModifyFields';
export { SortModal } from '@/reports/settings/sort/SortModal';
export { FieldsToDisplay } from '@/reports/settings/fields/FieldsToDisplay';
export { ApplicationsList } from '@/solutions/settings/tables/ApplicationsList';
