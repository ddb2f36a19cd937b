export { CreateFieldModal } from '@/field-settings/sheet/CreateFieldModal';
export { EditChoicesModal } from '@/field-settings/sheet/EditChoicesModal';
