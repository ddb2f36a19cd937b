/*
 * Renders one choice of the invitation form as a dropdown that opens a sheet of options. `kind`
 * both names the form field and selects the texts and options in `memberParams`, so the two sets
 * of names have to agree. Whether the sheet is open is local state, but the choice lives in the
 * form alone and its option is looked up again on each render.
 */
import { type Control, useController } from 'react-hook-form';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useModalState } from '@/ui/hooks/useModalState';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { ChoiceRow } from '@/ui/sheets/ChoiceRow';
import { ChoiceSheet } from '@/ui/sheets/ChoiceSheet';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { FieldCaption, FieldError } from './fieldTexts';
import { type InviteMemberKind, memberParams } from './memberParams';
import type { InvitationForm } from './useInvitation';

const useStyles = makeStyles(({ colors }) => ({
  value: { fontWeight: '400', color: colors.texts.inputText },
  placeholder: { fontWeight: '400', color: colors.texts.labelGray },
}));

type Props = { control: Control<InvitationForm>; kind: InviteMemberKind; color: string };

/** Chooses the role or the type of the invited members. */
export function InviteMemberPicker({ control, kind, color }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useModalState(false);
  // `required` rejects the unset default value, so submitting without a choice puts the message
  // under this dropdown.
  const { field, fieldState } = useController({
    control,
    name: kind,
    rules: { required: t('validation-errors.isEmpty') },
  });
  const { title, placeholder, data } = memberParams[kind];
  // Undefined while no option has the form's value. The dropdown then shows the placeholder text
  // in the placeholder's colour.
  const chosen = data.find(({ value }) => value === field.value);
  return (
    <View>
      <FieldCaption>{t(title)}</FieldCaption>
      <Dropdown testID={`invite-${kind}`} arrowColor={color} onPress={() => setIsOpen(true)}>
        <MediumFont numberOfLines={1} style={chosen ? styles.value : styles.placeholder}>
          {t(chosen?.name ?? placeholder)}
        </MediumFont>
      </Dropdown>
      <FieldError message={fieldState.error?.message} />
      <ChoiceSheet
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        title={t(placeholder)}
        headerColor={color}
        isFullHeight={false}
        tabletHeight="fit"
      >
        {data.map(({ name, value, hint }) => (
          <ChoiceRow
            key={name}
            testID={`invite-option-${value}`}
            title={t(name)}
            subtitle={hint && t(hint)}
            isSelected={value === field.value}
            color={color}
            onPress={() => {
              // A press is final, without a separate confirmation. The value is stored as the same
              // string that `find` and `isSelected` compare with `===`.
              field.onChange(value);
              setIsOpen(false);
            }}
          />
        ))}
      </ChoiceSheet>
    </View>
  );
}
