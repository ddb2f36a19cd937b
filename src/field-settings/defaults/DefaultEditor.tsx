import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont } from '@/ui/theme/typography';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';

type Props = {
  label: string;
  /** For controls that do not show their error themselves. */
  error?: string;
  children: ReactNode;
};

const useStyles = makeStyles(({ accents }) => ({ error: { marginTop: 6, color: accents.error } }));

/** The page of the "Defaults" tab: a label, and the control below it. */
export function DefaultEditor({ label, error, children }: Props) {
  const styles = useStyles();
  return (
    <SettingsWrapper>
      <Label mb={8}>{label}</Label>
      <View>{children}</View>
      {error ? (
        <ExtraSmallFont role="alert" style={styles.error}>
          {error}
        </ExtraSmallFont>
      ) : null}
    </SettingsWrapper>
  );
}
