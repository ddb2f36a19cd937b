/*
 * Shows a centred title with the heading role and, below it, an optional description in a quieter
 * colour.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';
import { ExtraLargeFont, TextDescription } from '@/ui/theme/typography';

/** The centred heading of the sign-in screens. */
export function PageTitle({ title, children }: { title: string; children?: ReactNode }) {
  const styles = useStyles();
  // Falsy children, such as undefined or an empty string, leave out the description element
  // altogether; the block's gap of 8 then adds no space below the title.
  return (
    <View style={styles.block}>
      <ExtraLargeFont role="heading" style={styles.title}>
        {title}
      </ExtraLargeFont>
      {children ? <TextDescription style={styles.description}>{children}</TextDescription> : null}
    </View>
  );
}

const useStyles = makeStyles(({ colors, text }) => ({
  block: { gap: 8, marginTop: 24, marginBottom: 24 },
  title: {
    textAlign: 'center',
    fontFamily: text.family.medium,
    fontWeight: '600',
    color: colors.texts.title,
  },
  description: { textAlign: 'center', lineHeight: 22, color: colors.texts.mediumGray },
}));
