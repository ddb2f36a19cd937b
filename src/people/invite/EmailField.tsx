/*
 * Renders the form's `emails` array as a column of inputs, one for each entry, with a button that
 * appends another. The form owns the array: EmailField replaces it with a changed copy on an edit,
 * an addition or a removal, and EmailInput gets one string plus callbacks already bound to its
 * index. Validation looks at the whole array, so a single message below the list speaks for all
 * inputs.
 */
import { useState } from 'react';
import { type Control, useController } from 'react-hook-form';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { AddPlusButton } from '@/ui/buttons/AddPlusButton';
import { removeLabel } from '@/ui/buttons/removeLabel';
import { Touchable } from '@/ui/buttons/Touchable';
import { useIsTablet } from '@/ui/hooks/useIsTablet';
import { useRowKeys } from '@/ui/hooks/useRowKeys';
import { CloseIcon, UserProfileEmailIcon } from '@/ui/icons/icons';
import { FocusFrame } from '@/ui/inputs/FocusFrame';
import { FramedInput } from '@/ui/inputs/FramedInput';
import { useAutoFocus } from '@/ui/inputs/useAutoFocus';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { isValidEmail } from '@/utils/validators';
import { FieldCaption, FieldError } from './fieldTexts';
import { type InvitationForm, splitAddresses } from './useInvitation';

const useStyles = makeStyles(() => ({
  list: { gap: 4 },
  add: { alignSelf: 'flex-start', marginTop: 12 },
}));

/** The addresses to invite, in one or more inputs. */
export function EmailField({ control, color }: { control: Control<InvitationForm>; color: string }) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { field, fieldState } = useController({
    control,
    name: 'emails',
    rules: {
      validate: (emails) => {
        const addresses = emails.map(splitAddresses);
        if (addresses.some(({ length }) => length === 0)) return t('validation-errors.isEmpty');
        // React Hook Form accepts `true` as valid and takes a string as the error message, hence
        // the `||` between the check and the text.
        return (
          addresses.flat().every((address) => isValidEmail(address)) ||
          t('field-types.email.errors.invalidEmail')
        );
      },
    },
  });
  // Handlers build new arrays from this one and leave it unchanged. Its last entry also decides
  // about the add button, which stays hidden until that input has some text, so blank rows do not
  // pile up.
  const emails = field.value;
  // The addresses themselves cannot serve as React keys: they change with each keystroke, and two
  // blank rows would collide.
  const keys = useRowKeys(emails);
  return (
    <View>
      <FieldCaption>{t('invite-new-members.invite-people')}</FieldCaption>
      <View style={styles.list}>
        {emails.map((email, index) => (
          <EmailInput
            key={keys[index]}
            email={email}
            isAdded={index > 0}
            onChange={(text) =>
              field.onChange(emails.map((other, place) => (place === index ? text : other)))
            }
            onBlur={field.onBlur}
            onRemove={emails.length > 1 ? () => field.onChange(emails.toSpliced(index, 1)) : undefined}
          />
        ))}
      </View>
      <FieldError message={fieldState.error?.message} />
      {emails.at(-1) ? (
        <AddPlusButton
          title={t('invite-new-members.add-email')}
          primaryColor={color}
          handlePress={() => field.onChange([...emails, ''])}
          style={styles.add}
        />
      ) : null}
    </View>
  );
}

type InputProps = {
  email: string;
  /**
   * True for rows after the first, which take the focus when they appear blank.
   */
  isAdded: boolean;
  onChange: (text: string) => void;
  onBlur: () => void;
  /** Undefined for the only address. */
  onRemove?: () => void;
};

function EmailInput({ email, isAdded, onChange, onBlur, onRemove }: InputProps) {
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const [isFocused, setIsFocused] = useState(false);
  // Fixed at mount, as the setter is dropped: it stays true while somebody types into a row that
  // began blank, and stays false when a filled row is cleared.
  const [isNew] = useState(!email);
  // On phones, the keyboard would cover the rest of the form.
  const input = useAutoFocus(useIsTablet() && isNew);
  return (
    <FocusFrame isFocused={isFocused}>
      <FramedInput
        ref={input}
        testID="invite-email-input"
        value={email}
        onChangeText={onChange}
        placeholder={t('invite-new-members.placeholder')}
        accessibilityLabel={t('invite-new-members.email')}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="email"
        autoFocus={isAdded && !email}
        onFocus={() => setIsFocused(true)}
        onBlur={() => {
          // The frame's highlight is local state, while the callback tells the form about the
          // blur, so both calls are needed.
          setIsFocused(false);
          onBlur();
        }}
      />
      {onRemove ? (
        <Touchable
          testID="remove-email"
          accessibilityLabel={removeLabel(t, email)}
          hitSlop={12}
          onPress={onRemove}
        >
          <CloseIcon size={14} fill={colors.icon.regentGray} />
        </Touchable>
      ) : (
        <UserProfileEmailIcon size={20} fill={colors.icon.regentGray} />
      )}
    </FocusFrame>
  );
}
