/*
 * Lays out a centred page from top to bottom: illustration, title with an optional description,
 * and the actions passed in as children.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Illustration, type IllustrationSign } from '@/ui/icons/illustrations';
import { makeStyles } from '@/ui/theme/makeStyles';
import { AuthPage } from './AuthPage';
import { PageTitle } from './PageTitle';

interface Props {
  sign: IllustrationSign;
  title: string;
  /**
   * Handed to PageTitle as its children, so a missing description leaves no empty text behind.
   */
  description?: ReactNode;
  /** The buttons that continue from here. */
  children: ReactNode;
  /**
   * Identifies the view around the illustration, not the whole page.
   */
  testID?: string;
}

/** A page with a result message and an illustration. */
export function MessagePage({ sign, title, description, children, testID }: Props) {
  const styles = useStyles();
  return (
    <AuthPage isCentered>
      <View testID={testID} style={styles.picture}>
        <Illustration sign={sign} size={170} />
      </View>
      <PageTitle title={title}>{description}</PageTitle>
      <View style={styles.actions}>{children}</View>
    </AuthPage>
  );
}

const useStyles = makeStyles(() => ({
  picture: { alignItems: 'center' },
  actions: { gap: 16, marginTop: 12 },
}));
