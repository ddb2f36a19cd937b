export { CreateFieldModal } from '@/field-settings/sheet/CreateFieldModal';
export { EditChoicesModal } from '@/field-settings/sheet/EditChoicesModal';
export { FieldsModal } from '@/field-settings/sub-items/FieldsModal';
