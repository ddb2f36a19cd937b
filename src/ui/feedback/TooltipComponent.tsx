/*
 * Builds a row of an info icon and a text, and passes it to `CustomTooltip` with the children as
 * the anchor. If `hasTooltip` is false, the children are returned as they are.
 */
import { memo, type ReactElement } from 'react';
import { View } from 'react-native';
import { InfoCircle } from '../icons/icons';
import { FontSize } from '../theme/FontSize';
import { makeStyles } from '../theme/makeStyles';
import { Typography } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { CustomTooltip } from './CustomTooltip';

type Props = {
  /** The pressable anchor. */
  children: ReactElement;
  hint: string;
  hasTooltip?: boolean;
  /** "top" aligns the icon with the first line of the text. */
  iconPosition?: string;
  iconSize?: number;
};

/**
 * `flex: 1` gives the text the width that the icon leaves, so a long hint wraps beside it.
 */
const useStyles = makeStyles(() => ({
  row: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', marginHorizontal: 12 },
  iconAtTop: { alignSelf: 'flex-start' },
  hint: { flex: 1, marginLeft: 8 },
}));

/** Shows an explanation of an element when it is pressed. */
export const TooltipComponent = memo(function TooltipComponent({
  children,
  hint,
  hasTooltip = true,
  iconPosition = 'center',
  iconSize = 20,
}: Props) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  // This return has to stay below the hooks: React needs the same hooks in every render, and
  // `hasTooltip` may change between two.
  if (!hasTooltip) return children;
  // The position is matched loosely: any value that contains "center" keeps the icon in the
  // middle, and any other, not just "top", moves it up.
  return (
    <CustomTooltip
      content={
        <View style={styles.row}>
          <View style={!iconPosition.includes('center') && styles.iconAtTop}>
            <InfoCircle size={iconSize} fill={colors.main.primary} />
          </View>
          <Typography fontSize={FontSize.S} color={colors.texts.inputText} style={styles.hint}>
            {hint}
          </Typography>
        </View>
      }
    >
      {children}
    </CustomTooltip>
  );
});
