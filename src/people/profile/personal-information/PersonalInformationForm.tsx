/*
 * Holds the personal information in a single form whose fields are spread over tabs. The values
 * live in the form and reach the tab contents through `FormProvider`, so one save covers every
 * tab. The header button and the leave guard share the same `save` and `hasChanges`. A save first
 * validates; invalid values lead to the tab that holds them, valid ones go to
 * `savePersonalInformation`.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useHeaderSave } from '../useHeaderSave';
import { useLeaveGuard } from '../useLeaveGuard';
import { CustomButtonTabBar } from './CustomButtonTabBar';
import { PersonalTabContent } from './PersonalTabContent';
import { personalTabs } from './personalTabs';
import type { PersonalValues } from './personalValues';
import { useSavePersonalInformation } from './useSavePersonalInformation';

const useStyles = makeStyles(() => ({ screen: { flex: 1 }, tab: { flex: 1 }, hidden: { display: 'none' } }));

/** One form in four tabs. */
export const PersonalInformationForm = observer(function PersonalInformationForm({
  initialValues,
}: {
  initialValues: PersonalValues;
}) {
  const { t } = useTranslation();
  const styles = useStyles();
  const form = useForm<PersonalValues>({ mode: 'all', defaultValues: initialValues });
  /** The platform may have stored what a failed save has sent. So what is set back after it is a change too. */
  const [hasFailed, setHasFailed] = useState(false);
  // `isDirty` stands first so that it is read on every render: react-hook-form tracks only those
  // parts of `formState` that a render reads.
  const hasChanges = form.formState.isDirty || hasFailed;
  const [selected, setSelected] = useState(0);
  // Indexes of the tabs visited so far. A tab is mounted on its first visit and afterwards only
  // hidden, which keeps the state of its controls.
  const [opened, setOpened] = useState<ReadonlySet<number>>(new Set([0]));
  const savePersonalInformation = useSavePersonalInformation(form);

  const openTab = (index: number) => {
    setSelected(index);
    setOpened(new Set([...opened, index]));
  };

  const openInvalidTab = () => {
    const isInvalid = ([name]: (typeof personalTabs)[number]['fields'][number]) =>
      form.getFieldState(name).invalid;
    // The first tab with an invalid field wins. `findIndex` gives -1 when no listed field is
    // invalid, and the maximum turns that into the first tab.
    openTab(
      Math.max(
        0,
        personalTabs.findIndex(({ fields }) => fields.some(isInvalid)),
      ),
    );
  };
  const save = async (): Promise<boolean> => {
    // `handleSubmit` does not pass on the callback's result, so the outcome is carried out in this
    // variable. It stays false when validation fails, and `hasFailed` is then left as it was,
    // since nothing was sent.
    let isSaved = false;
    await form.handleSubmit(async () => {
      isSaved = await savePersonalInformation();
      setHasFailed(!isSaved);
    }, openInvalidTab)();
    return isSaved;
  };

  useLeaveGuard({ hasChanges, save });

  useHeaderSave(t('personal-information.header.save'), hasChanges, save);

  return (
    <FormProvider {...form}>
      <View style={styles.screen}>
        {personalTabs.map((tab, index) =>
          opened.has(index) ? (
            <View key={tab.key} style={[styles.tab, index !== selected && styles.hidden]}>
              <PersonalTabContent tab={tab} hasNote={index === 0} />
            </View>
          ) : null,
        )}
        <CustomButtonTabBar selected={selected} onSelect={openTab} />
      </View>
    </FormProvider>
  );
});
