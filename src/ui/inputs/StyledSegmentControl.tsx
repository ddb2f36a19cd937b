import { Pressable, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { withAlpha } from '../theme/colors';
import { COMPACT_FONT_SCALE } from '../theme/FontSize';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';

type ChangeEvent = { nativeEvent: { value: string; selectedSegmentIndex: number } };

type Props = {
  values: readonly string[];
  selectedIndex?: number;
  onChange?: (event: ChangeEvent) => void;
  onValueChange?: (value: string) => void;
  enabled?: boolean;
  /** The colour of the selected segment. */
  tintColor?: string;
  backgroundColor?: string;
  fontStyle?: TextStyle;
  activeFontStyle?: TextStyle;
  maxFontSizeMultiplier?: number;
  /** Keeps the enabled style while disabled. */
  suppressDisabledStyles?: boolean;
  testID?: string;
  /** What the control selects, for screen readers. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
};

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  control: {
    flexDirection: 'row',
    minHeight: 32,
    padding: 2,
    borderRadius: 9,
    backgroundColor: colors.container.segment,
  },
  disabled: { opacity: 0.5 },
  segment: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 7,
  },
  chosen: {
    backgroundColor: isLightTheme ? colors.main.light : '#5F6167',
    boxShadow: `0px 1px 4px ${withAlpha(colors.main.dark, 0.16)}`,
  },
  pressed: { opacity: 0.5 },
  label: { textAlign: 'center' },
  chosenLabel: { fontWeight: '600' },
}));

/** A row of segments of which one is selected. */
export function StyledSegmentControl({
  values,
  selectedIndex,
  onChange,
  onValueChange,
  enabled = true,
  tintColor,
  backgroundColor,
  fontStyle,
  activeFontStyle,
  maxFontSizeMultiplier = COMPACT_FONT_SCALE,
  suppressDisabledStyles = false,
  testID,
  accessibilityLabel,
  style,
}: Props) {
  const styles = useStyles();
  const choose = (value: string, selectedSegmentIndex: number) => {
    if (selectedSegmentIndex === selectedIndex) return;
    onChange?.({ nativeEvent: { value, selectedSegmentIndex } });
    onValueChange?.(value);
  };
  return (
    <View
      testID={testID}
      role="radiogroup"
      accessibilityLabel={accessibilityLabel}
      style={[
        styles.control,
        backgroundColor ? { backgroundColor } : null,
        !enabled && !suppressDisabledStyles && styles.disabled,
        style,
      ]}
    >
      {values.map((value, index) => {
        const isChosen = index === selectedIndex;
        return (
          <Pressable
            key={`${value}-${index}`}
            accessibilityRole="radio"
            aria-checked={isChosen}
            disabled={!enabled}
            onPress={() => choose(value, index)}
            style={({ pressed }) => [
              styles.segment,
              isChosen && styles.chosen,
              isChosen && tintColor ? { backgroundColor: tintColor } : null,
              pressed && !isChosen && styles.pressed,
            ]}
          >
            <SmallFont
              // A single word would be broken.
              numberOfLines={value.includes(' ') ? 2 : 1}
              maxFontSizeMultiplier={maxFontSizeMultiplier}
              style={[styles.label, fontStyle, isChosen && styles.chosenLabel, isChosen && activeFontStyle]}
            >
              {value}
            </SmallFont>
          </Pressable>
        );
      })}
    </View>
  );
}
