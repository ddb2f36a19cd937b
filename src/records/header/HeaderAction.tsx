import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { makeStyles } from '@/ui/theme/makeStyles';
import { readableColor } from '@/ui/theme/readableColor';
import { ExtraSmallFont } from '@/ui/theme/typography';
import { useTheme } from '@/ui/theme/useTheme';

type Props = {
  label: string;
  testID?: string;
  /** Shown as a badge unless it is 0. */
  count?: number;
  color: string;
  onPress: () => void;
  children: ReactNode;
};

const useStyles = makeStyles(({ colors }) => ({
  button: { width: 40, height: 44, alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: 5,
    left: 20,
    minWidth: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 3,
    borderWidth: 2,
    borderRadius: 9,
    backgroundColor: colors.main.light,
  },
  count: { fontSize: 10, lineHeight: 14, fontWeight: '600' },
}));

/** An icon button in the record's header. */
export function HeaderAction({ label, testID, count = 0, color, onPress, children }: Props) {
  const styles = useStyles();
  const { currentTheme } = useTheme();
  const countColor = readableColor(color, currentTheme, currentTheme.colors.main.light);
  return (
    <Touchable
      testID={testID}
      accessibilityLabel={count > 0 ? `${label}, ${count}` : label}
      onPress={onPress}
      style={styles.button}
    >
      {children}
      {count > 0 ? (
        <View style={[styles.badge, { borderColor: color }]}>
          <ExtraSmallFont maxFontSizeMultiplier={1} style={[styles.count, { color: countColor }]}>
            {count}
          </ExtraSmallFont>
        </View>
      ) : null}
    </Touchable>
  );
}
