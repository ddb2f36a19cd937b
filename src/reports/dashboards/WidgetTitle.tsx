import type { ReactNode } from 'react';
import { type TextStyle, View } from 'react-native';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { WidgetDocument } from './WidgetDocument';

interface Props {
  title: string;
  /** The document tree of the widget's description, if it is shown. */
  description?: unknown;
  isBackgroundDark?: boolean;
  textAlign?: TextStyle['textAlign'];
  /** Buttons at the end of the line. */
  children?: ReactNode;
}

const useStyles = makeStyles(({ colors, text }) => ({
  block: { marginBottom: 10 },
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, fontFamily: text.family.medium, color: colors.texts.darkBlue },
  light: { color: colors.main.light },
}));

/** The title of a widget, with its description below. */
export function WidgetTitle({ title, description, isBackgroundDark, textAlign = 'left', children }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <SmallFont
          numberOfLines={1}
          accessibilityRole="header"
          style={[styles.title, isBackgroundDark && styles.light, { textAlign }]}
        >
          {title}
        </SmallFont>
        {children}
      </View>
      <WidgetDocument document={description} isDarkTheme={isBackgroundDark} />
    </View>
  );
}
