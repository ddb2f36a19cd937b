/*
 * Renders the two buttons at the bottom of the field sheet and runs a save from start to end.
 * Pressing Save first finishes the open editors, then checks that no chosen option has gone, and
 * then lets the form validate itself. Valid values go to the submit hook, along with the standards
 * from the sheet's context. A step that fails ends the save.
 */
import { observer } from 'mobx-react-lite';
import { useContext, useState } from 'react';
import { useFormContext, useFormState } from 'react-hook-form';
import { useTranslation } from '@/i18n/useTranslation';
import { withBusy } from '@/stores/withBusy';
import { FooterControls } from '@/ui/sheets/FooterControls';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import type { FieldFormValues } from '../generateField';
import { useFieldHook } from '../useFieldHook';
import { useFieldsFormSubmit } from '../useFieldsFormSubmit';
import { FieldSheetContext, useFinishEditors } from './FieldSheetContext';

type Props = { handleClose: () => void; isLimitReached: boolean };

/** Cancel, and Save: the only place where the sheet's form is submitted. */
export const Footer = observer(function Footer({ handleClose, isLimitReached }: Props) {
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  const { standards, goneOptions } = useContext(FieldSheetContext);
  const { fieldAction } = useFieldHook();
  const { control, handleSubmit } = useFormContext<FieldFormValues>();
  const { errors } = useFormState({ control });
  const submit = useFieldsFormSubmit(fieldAction, handleClose);
  // A state of its own, because the form's own submitting flag would only turn on inside
  // `handleSubmit`, after the editors are done.
  const [isSaving, setIsSaving] = useState(false);

  const finishEditors = useFinishEditors();
  const save = async () => {
    setIsSaving(true);
    // `finishEditors` loads the chosen tables again, and others may have deleted one.
    if ((await withBusy(finishEditors)) && goneOptions.size === 0) {
      // `handleSubmit` returns a function, hence the second call. It runs `submit` only if every
      // rule of the form holds.
      await handleSubmit((values) => submit(values, Object.fromEntries(standards)))();
    }
    // Also reached when the save stopped early, so that the button can be pressed again.
    setIsSaving(false);
  };
  return (
    <FooterControls
      primaryColor={color}
      leftButton={{ label: t('common.cancel'), onPress: handleClose }}
      rightButton={{
        label: t('common.save'),
        isDisabled: isSaving || isLimitReached || goneOptions.size > 0 || Object.keys(errors).length > 0,
        onPress: () => void save(),
      }}
    />
  );
});
