/*
 * Draws a track and a thumb from `value`, and lays the toolkit's transparent slider over them to
 * take the touches. Everything visible follows the `value` prop, so the caller must feed the
 * number from `onValueChange` back in, or the drawn thumb stays where it was. The track is either
 * a full gradient or a `FilledBar`, depending on the colour and the thumb.
 */
import NativeSlider from '@react-native-community/slider';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/model/colors/Colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { FilledBar } from './FilledBar';
import { GradientFill } from './GradientFill';
import { type BarColor, type DisplayFormat, ProgressVariant } from './progressSizes';

type Props = {
  value: number;
  minValue?: number;
  maxValue?: number;
  step?: number;
  onValueChange?: (value: number) => void;
  disabled?: boolean;
  variant?: ProgressVariant;
  color?: BarColor;
  isShowThumb?: boolean;
  /** The border radius of the track. */
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
};

/**
 * Also used to shift the thumb along the track, so size and position stay in step.
 */
const THUMB_SIDE = 24;
const trackHeights: Record<ProgressVariant, number> = { small: 4, medium: 8, large: 12 };

/**
 * The touch layer fills the whole container, so the larger minimum height with a thumb also
 * enlarges the area that can be dragged.
 */
const useStyles = makeStyles(({ colors }) => ({
  slider: { minHeight: 20, justifyContent: 'center' },
  withThumb: { minHeight: 44 },
  gradientTrack: { overflow: 'hidden' },
  thumb: {
    position: 'absolute',
    width: THUMB_SIDE,
    height: THUMB_SIDE,
    borderRadius: THUMB_SIDE / 2,
    borderWidth: 5,
    borderColor: colors.main.light,
    boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.3)',
  },
}));

/**
 * The keys have to match the values of `DisplayFormat`, because `SliderStyle` looks them up
 * directly.
 */
const containers = StyleSheet.create({ default: { width: '80%' }, fullwidth: { flex: 1 } });

/** The container style for a slider's width setting. */
export function SliderStyle(format: DisplayFormat): ViewStyle {
  return containers[format];
}

/**
 * Shows a number within a range and lets it be changed. The toolkit's slider is an invisible layer on top:
 * its own look differs between systems and supports neither gradients nor sizes.
 */
export function Slider({
  value,
  minValue = 0,
  maxValue = 100,
  step = 1,
  onValueChange,
  disabled = false,
  variant = ProgressVariant.medium,
  color = Colors.bGreen,
  isShowThumb = true,
  borderRadius = 4,
  style,
  testID,
  accessibilityLabel,
}: Props) {
  const styles = useStyles();
  // For 30 in a range from 20 to 70 this is 10 / 50, or 0.2. If both limits equal the value, 0 / 0
  // gives NaN, which becomes 0; values outside the range stop at its ends.
  const share = Math.min(Math.max((value - minValue) / (maxValue - minValue) || 0, 0), 1);
  const height = trackHeights[variant];
  const isGradient = typeof color !== 'string';
  const range = { 'aria-valuemin': minValue, 'aria-valuemax': maxValue, 'aria-valuenow': value };
  // With a gradient, the thumb takes the last colour; an empty list falls back to green.
  const thumbColor = (isGradient ? color.at(-1) : color) || Colors.bGreen;
  // The thumb moves back by its own width times the share, so it never leaves the track: at 0.5 it
  // shifts by 12 and sits centred, at 1 by the full 24. When `disabled`, the touch layer is left
  // out and only the drawing remains.
  return (
    <View testID={testID || 'slider'} style={[styles.slider, isShowThumb && styles.withThumb, style]}>
      {isGradient && isShowThumb ? (
        <View testID="gradient-track" style={[styles.gradientTrack, { height, borderRadius }]}>
          <GradientFill colors={color} />
        </View>
      ) : (
        // Without a thumb, only the filled part shows the value.
        <FilledBar
          share={share}
          color={color}
          height={height}
          isBordered={variant === ProgressVariant.large}
          style={{ borderRadius }}
        />
      )}
      {isShowThumb ? (
        <View
          style={[
            styles.thumb,
            { backgroundColor: thumbColor, left: `${share * 100}%`, marginLeft: -share * THUMB_SIDE },
          ]}
        />
      ) : null}
      {disabled ? null : (
        <NativeSlider
          accessibilityLabel={accessibilityLabel}
          {...range}
          value={value}
          minimumValue={minValue}
          maximumValue={maxValue}
          step={step}
          onValueChange={onValueChange}
          minimumTrackTintColor="transparent"
          maximumTrackTintColor="transparent"
          thumbTintColor="transparent"
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}
