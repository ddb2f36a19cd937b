/*
 * Holds the typed code and whether it was refused, and submits it through `onSubmit` by button or
 * Enter. A rejection goes to `useTellSignInFailure`, which gets a callback that marks the code as
 * refused. The code stays in the field, so that it can be corrected.
 */
import { type ReactNode, useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { withBusy } from '@/stores/withBusy';
import { AppButton } from '@/ui/buttons/AppButton';
import { useTellSignInFailure } from '../sign-in/useTellSignInFailure';
import { AuthPage } from './AuthPage';
import { ConfirmationCodeField } from './ConfirmationCodeField';
import { FormError } from './FormError';
import { PageTitle } from './PageTitle';

interface Props {
  title: string;
  description: string;
  codeLength: number;
  /** Continues with the code; rejects when it is wrong, or cannot be checked. */
  onSubmit: (code: string) => Promise<void>;
  /** Shown at the end of the page. */
  children?: ReactNode;
}

/** Asks for a code, and shows an error when it is wrong. */
export function CodePage({ title, description, codeLength, onSubmit, children }: Props) {
  const { t } = useTranslation();
  const [code, setCode] = useState('');
  const [isRefused, setIsRefused] = useState(false);
  const tellFailure = useTellSignInFailure(() => setIsRefused(true));
  // Guards both ways to submit: with a length of 6, "12345" leaves the button disabled and Enter
  // without effect. The field cuts off longer input, so equality is enough.
  const isComplete = code.length === codeLength;

  const submit = () =>
    withBusy(async () => {
      try {
        await onSubmit(code);
      } catch (error) {
        tellFailure(error);
      }
    });

  return (
    <AuthPage>
      <PageTitle title={title}>{description}</PageTitle>
      <ConfirmationCodeField
        cellCount={codeLength}
        label={title}
        value={code}
        onChangeText={(text) => {
          // The error is about the code that was sent, so it disappears with the first change.
          setIsRefused(false);
          setCode(text);
        }}
        onSubmit={isComplete ? submit : undefined}
      />
      <FormError text={isRefused ? t('sign-up.check-code.invalid-error') : undefined} />
      <AppButton title={t('common.continue')} disabled={!isComplete} onPress={submit} />
      {children}
    </AuthPage>
  );
}
