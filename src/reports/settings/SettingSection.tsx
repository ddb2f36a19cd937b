/*
 * Stacks an optional title and description above whatever children it is given, with the same
 * spacing for every section. It holds no state, so a screen can repeat it freely.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';

type Props = { title?: string; description?: string; children?: ReactNode };

const useStyles = makeStyles(({ colors }) => ({
  section: { gap: 8, marginBottom: 24 },
  title: { textTransform: 'uppercase', fontWeight: '500', color: colors.texts.regular },
  description: { color: colors.texts.mediumGray },
}));

/** A setting under a heading. */
export function SettingSection({ title, description, children }: Props) {
  // Missing or empty texts give null, and null takes no gap: a title, a description and one child
  // have two gaps of 8 between them, a child alone has none.
  const styles = useStyles();
  return (
    <View style={styles.section}>
      {title ? <SmallFont style={styles.title}>{title}</SmallFont> : null}
      {description ? <SmallFont style={styles.description}>{description}</SmallFont> : null}
      {children}
    </View>
  );
}
