/*
 * Provides the frame that the gallery sections share: a titled block, a captioned example inside
 * it, and a gate that holds back its children without an access token.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { makeStyles } from '../theme/makeStyles';
import { ExtraSmallFont, LargeFont, MediumFont } from '../theme/typography';

const useStyles = makeStyles(({ colors }) => ({
  section: { marginTop: 32, gap: 16 },
  example: { gap: 8 },
  caption: { color: colors.texts.mediumGray },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
}));

/**
 * The title is also part of the test ID: "Display" gives "gallery Display". Renaming a section
 * therefore changes the ID that tests look for.
 */
export function Section({ title, children }: { title: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.section} testID={`gallery ${title}`}>
      <LargeFont accessibilityRole="header">{title}</LargeFont>
      {children}
    </View>
  );
}

/** A component in some of its states; side by side when they are small. */
export function Example({ name, isRow, children }: { name: string; isRow?: boolean; children: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.example}>
      <ExtraSmallFont style={styles.caption}>{name}</ExtraSmallFont>
      {isRow ? <View style={styles.row}>{children}</View> : children}
    </View>
  );
}

/** For components that send requests on mount. */
export function SignedInOnly({ children }: { children: ReactNode }) {
  // The token is read on render. Children that are not returned are never mounted, so their mount
  // requests are not sent; a note takes their place.
  if (AccessTokenProviderImplementation.accessToken()) return children;
  return <MediumFont>Sign in first: these components ask the platform.</MediumFont>;
}
