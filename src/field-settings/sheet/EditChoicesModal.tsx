/*
 * Edits the choices of a form that belongs to the sheet below and keeps no copy of its own. The
 * form arrives as a navigation parameter; the hooks subscribe to its `control`, so each
 * `setChoices` writes to that form and brings the new list back here. Done drops the choices
 * without a label and goes back.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type UseFormReturn, useFormState, useWatch } from 'react-hook-form';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { hasLabel } from '@/model/fields/newChoice';
import { useParams } from '@/navigation/useParams';
import type { SheetParams } from '@/stores/SolutionIdContext';
import { SelectChoices } from '@/ui/choices/SelectChoices';
import { HeaderDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { makeStyles } from '@/ui/theme/makeStyles';

interface SelectEditChoicesParams extends SheetParams {
  /** The form of the field sheet below, which the screen edits. */
  formContext: UseFormReturn<{ choices: ChoiceModel[]; display_format?: string | null }>;
}

/**
 * Declaration merging adds this screen to the known routes, which gives
 * `useParams('SelectEditChoices')` its type.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    SelectEditChoices: SelectEditChoicesParams;
  }
}

const useStyles = makeStyles(({ colors }) => ({
  screen: { flex: 1, backgroundColor: colors.materialColorPalette.colorBackground },
  list: { flex: 1, marginHorizontal: 16 },
}));

/** The choices of a select field on a screen of their own. */
export const EditChoicesModal = observer(function EditChoicesModal() {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useNavigation();
  // Passing `control` on explicitly makes the hooks below independent of a `FormProvider` around
  // this screen.
  const { control, setValue } = useParams('SelectEditChoices').formContext;
  const [choices = [], displayFormat] = useWatch({ control, name: ['choices', 'display_format'] });
  const { errors } = useFormState({ control, name: 'choices' });
  // `setValue` does not mark a form as changed by itself. Without `shouldDirty`, edits made here
  // would not count as changes of the sheet.
  const setChoices = (changed: ChoiceModel[], shouldValidate: boolean) =>
    setValue('choices', changed, { shouldDirty: true, shouldValidate });

  // The form is written only if a choice fails `hasLabel`. Of three choices with one unlabelled,
  // two are written and validated before the screen closes; with all three labelled, the form is
  // left as it is.
  const finish = () => {
    const named = choices.filter(hasLabel);
    if (named.length < choices.length) setChoices(named, true);
    navigation.goBack();
  };
  return (
    <View testID="edit-choices" style={styles.screen}>
      <ModalHeader
        hasTopBar
        title={t('single-select.manage.title')}
        leftComponent="title"
        rightComponent="done"
        rightComponentAction={finish}
      />
      <HeaderDivider />
      <View style={styles.list}>
        <SelectChoices
          choices={choices}
          displayFormat={displayFormat}
          error={errors.choices?.message}
          setChoices={setChoices}
          removeEmptyChoice={choices.length > 1}
        />
      </View>
    </View>
  );
});
