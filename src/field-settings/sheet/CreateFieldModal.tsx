import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { clearSubItemsLimits, setSubItemsLimits } from '@/fields/fieldLimits';
import { FieldType } from '@/model/fields/FieldType';
import { generateSlug } from '@/model/fields/newField';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { SimpleLoader } from '@/ui/feedback/SimpleLoader';
import { isEmpty } from '@/utils/isEmpty';
import { useFieldHook } from '../useFieldHook';
import { CreateFieldBody } from './CreateFieldBody';

/** The sheet that adds a field or changes one. Another type starts with a fresh form. */
export const CreateFieldModal = observer(function CreateFieldModal() {
  const { fieldsRegistryStore, fieldStore } = useStores();
  const { currentApplication } = useRecordModalData();
  const { fieldModalKey, fieldType, isModifyField, previousFieldType, shouldCreateField } = useFieldHook();
  const [newSlug] = useState(generateSlug);

  useEffect(() => {
    // A column that is added in a record's form has no sheet of its sub-items field below.
    const subItemsSlug = shouldCreateField
      ? isModifyField && fieldType.name === FieldType.subitemsfield && fieldType.slug
      : fieldStore.subItemFieldActionId;
    if (subItemsSlug) {
      const applicationId = currentApplication.id;
      setSubItemsLimits(applicationId, subItemsSlug).catch((error: unknown) =>
        ErrorReportingService.captureException(error, { applicationId }),
      );
    }
    return () => {
      fieldStore.deleteFieldModalByKey(fieldModalKey);
      // The sheet of a column leaves the limits of the sub-items field to that field's sheet.
      if (!previousFieldType?.slug) clearSubItemsLimits();
    };
    // Only when the sheet opens and closes.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  // The form starts with the standard settings of the type, such as the columns of sub-items.
  if (isEmpty(fieldsRegistryStore.fieldsRegistry)) return <SimpleLoader />;
  return <CreateFieldBody key={fieldType.name} newSlug={newSlug} />;
});
