import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ErrorText } from '@/ui/feedback/ErrorText';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';

type Props = {
  label: string;
  /** For controls that do not show their error themselves. */
  error?: string;
  children: ReactNode;
};

const useStyles = makeStyles(() => ({ error: { marginTop: 6 } }));

/** The page of the "Defaults" tab: a label, and the control below it. */
export function DefaultEditor({ label, error, children }: Props) {
  const styles = useStyles();
  return (
    <SettingsWrapper>
      <Label mb={8}>{label}</Label>
      <View>{children}</View>
      {error ? <ErrorText style={styles.error}>{error}</ErrorText> : null}
    </SettingsWrapper>
  );
}
