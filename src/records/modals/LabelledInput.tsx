import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';

type Props = { label: string; children: ReactNode };

const useStyles = makeStyles(({ colors }) => ({
  label: { marginBottom: 4, color: colors.texts.mediumGray },
}));

/** A labelled input in a modal that edits a value in parts. */
export function LabelledInput({ label, children }: Props) {
  const styles = useStyles();
  return (
    <View>
      <SmallFont style={styles.label}>{label}</SmallFont>
      {children}
    </View>
  );
}
