import { observer } from 'mobx-react-lite';
import { type StyleProp, Switch as NativeSwitch, View, type ViewStyle } from 'react-native';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { FontSize } from '../theme/FontSize';
import { makeStyles } from '../theme/makeStyles';
import { Typography } from '../theme/typography';
import { useTheme } from '../theme/useTheme';

type Props = {
  value: boolean;
  label: string;
  onChange: (value: boolean) => void;
  trackColor?: { false?: string; true?: string };
  thumbColor?: string;
  disabled?: boolean;
  isSmall?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

const useStyles = makeStyles(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 16,
  },
  label: { flexShrink: 1, maxWidth: '80%' },
  small: { transform: [{ scaleX: 0.8 }, { scaleY: 0.8 }] },
}));

/** A labelled on/off row of the settings screens, in the colour of the current solution. */
export const Switch = observer(function Switch({
  value,
  label,
  onChange,
  trackColor,
  thumbColor,
  disabled,
  isSmall = false,
  testID = `${label}.switch`,
  style,
}: Props) {
  const styles = useStyles();
  const { colors, isLightTheme } = useTheme().currentTheme;
  const { adaptiveSolutionColor } = useCurrentSolution();
  const track = trackColor ?? { false: colors.container.fieldBackground, true: adaptiveSolutionColor };
  const thumb = thumbColor ?? colors.main.light;
  // react-native-web overrides the thumb colour of a switch that is on.
  const activeThumb = { activeThumbColor: thumb };
  return (
    <View style={[styles.row, style]}>
      <Typography
        fontSize={FontSize.M}
        color={isLightTheme ? colors.texts.darkBlue : colors.main.light}
        style={styles.label}
      >
        {label}
      </Typography>
      <NativeSwitch
        testID={testID}
        accessibilityLabel={label}
        value={value}
        onValueChange={onChange}
        disabled={disabled}
        trackColor={track}
        thumbColor={thumb}
        ios_backgroundColor={track.false}
        style={isSmall && styles.small}
        {...activeThumb}
      />
    </View>
  );
});
