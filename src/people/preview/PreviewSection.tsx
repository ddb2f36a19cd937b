/*
 * Gives the profile tabs a common layout: PreviewPage pads the whole tab, and PreviewSection sets
 * a value below its uppercase title.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraSmallFont, MediumFont } from '@/ui/theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  page: { paddingTop: 16, paddingBottom: 32 },
  section: { paddingHorizontal: 24, paddingVertical: 8 },
  title: { marginBottom: 4, textTransform: 'uppercase', color: colors.texts.mediumGray },
  value: { fontWeight: '400', color: colors.texts.inputText },
}));

export function PreviewPage({ children }: { children: ReactNode }) {
  return <View style={useStyles().page}>{children}</View>;
}

type Props = { title: string; /** Text, or what replaces it. */ children: ReactNode };

/** One value of a profile under its title. */
export function PreviewSection({ title, children }: Props) {
  // Only a plain string is wrapped in styled text. React Native does not allow bare text inside a
  // View, so other children, including an array of strings, have to bring their own text
  // component.
  const styles = useStyles();
  return (
    <View style={styles.section}>
      <ExtraSmallFont accessibilityRole="header" style={styles.title}>
        {title}
      </ExtraSmallFont>
      {typeof children === 'string' ? <MediumFont style={styles.value}>{children}</MediumFont> : children}
    </View>
  );
}
