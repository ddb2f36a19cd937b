/*
 * Builds the avatar variants on one round, optionally pressable frame, `Avatar`, which settles
 * size, border and fill. The variants differ in what they put inside: initials, a photo, a person
 * picture or an e-mail icon. `AvatarPhoto` turns into `AvatarFallback` after a load error, passing
 * on the same props. `AvatarPlaceholder` stands apart and draws its own dashed circle, and
 * `AvatarGroup` places finished avatars in a row with a counter at the end.
 */
import { Image } from 'expo-image';
import { Children, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { Colors } from '@/model/colors/Colors';
import { ColorsMaterialPalette } from '@/model/colors/ColorsMaterialPalette';
import { Touchable } from '../buttons/Touchable';
import { UserProfileEmailIcon } from '../icons/icons';
import { getTextColorOn } from '../theme/colors';
import { Typography } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { AvatarIconSize, AvatarSize, AvatarTextSize } from './AvatarSize';

type AvatarProps = {
  size?: AvatarSize;
  hasBorder?: boolean;
  backgroundColor?: string;
  testID?: string;
  /** Without it, the avatar is not pressable. */
  onPress?: () => void;
  /** The person's name, for screen readers. */
  accessibilityLabel?: string;
  children?: ReactNode;
};

/**
 * The overlap is a percentage margin, which is measured against the width of the row and not of
 * the avatar.
 */
const styles = StyleSheet.create({
  circle: { flexShrink: 0, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  initials: { textAlign: 'center', textTransform: 'uppercase' },
  photo: { width: '100%', height: '100%' },
  group: { flexDirection: 'row' },
  overlapping: { alignSelf: 'flex-start', marginLeft: '-2%' },
});

export function Avatar({
  size = AvatarSize.xxl,
  hasBorder = false,
  backgroundColor,
  testID = 'avatar',
  onPress,
  accessibilityLabel,
  children,
}: AvatarProps) {
  const { colors } = useTheme().currentTheme;
  // `AvatarSize` values are side lengths, as they are also used for width and height, so they can
  // be compared: sizes above `xl` get the thicker border.
  const borderWidth = size > AvatarSize.xl ? 2 : 1;
  return (
    <Touchable
      testID={testID}
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      style={[
        styles.circle,
        {
          width: size,
          height: size,
          borderRadius: size / 2,
          borderWidth: hasBorder ? borderWidth : 0,
          borderColor: colors.main.light,
          backgroundColor: backgroundColor || colors.container.circleOrange,
        },
      ]}
    >
      {children}
    </Touchable>
  );
}

type AvatarTextProps = Pick<AvatarProps, 'size' | 'backgroundColor' | 'children'>;

/**
 * Uses the same default size and the same fallback fill as `Avatar`, because the text colour is
 * chosen to contrast with that fill; change them together. A line height equal to the size centres
 * the single line vertically.
 */
function AvatarText({ size = AvatarSize.xxl, backgroundColor, children }: AvatarTextProps) {
  const { colors } = useTheme().currentTheme;
  return (
    <Typography
      // The name is beside it, or that of the avatar.
      aria-hidden
      numberOfLines={1}
      maxFontSizeMultiplier={1}
      fontSize={AvatarTextSize[size]}
      lineHeight={size}
      fontWeight={500}
      color={getTextColorOn(backgroundColor || colors.container.circleOrange)}
      style={styles.initials}
    >
      {children}
    </Typography>
  );
}

/**
 * Size and fill go to both the frame and the text, so that the letters fit the circle and contrast
 * with it. The `testID` stands before the spread and can therefore be replaced by the caller.
 */
export function AvatarInitials({ label, ...props }: Omit<AvatarProps, 'children'> & { label: string }) {
  return (
    <Avatar testID="avatar-initials" {...props}>
      <AvatarText size={props.size} backgroundColor={props.backgroundColor}>
        {label}
      </AvatarText>
    </Avatar>
  );
}

/** Shows the fallback when the photo fails to load; a new `src` is tried again. */
export function AvatarPhoto({ src, ...props }: Omit<AvatarProps, 'children'> & { src: string }) {
  // Keeping the failed address, not a flag, means that no reset is needed: after "a" fails, "b" no
  // longer equals the state and is loaded.
  const [failedSource, setFailedSource] = useState<string>();
  if (failedSource === src) return <AvatarFallback {...props} />;
  // The fill comes after the spread, so a caller's `backgroundColor` is overridden behind a photo,
  // although the fallback above still receives it.
  return (
    <Avatar {...props} backgroundColor={ColorsMaterialPalette.grey[125]}>
      <Image
        testID="photo"
        accessibilityLabel=""
        source={src}
        recyclingKey={src}
        contentFit="cover"
        onError={() => setFailedSource(src)}
        style={styles.photo}
      />
    </Avatar>
  );
}

/**
 * The size needs its default here as well as in `Avatar`, since it is also the key for the icon
 * size.
 */
export function AvatarFallback({
  backgroundColor = ColorsMaterialPalette.grey[500],
  size = AvatarSize.xxl,
  ...props
}: Omit<AvatarProps, 'children'>) {
  return (
    <Avatar testID="avatar-fallback" {...props} size={size} backgroundColor={backgroundColor}>
      <PersonPicture size={AvatarIconSize[size]} color={Colors.custom1} />
    </Avatar>
  );
}

/** The avatar of an e-mail sender who is not a member. */
export function AvatarEmail({
  backgroundColor = ColorsMaterialPalette.grey[125],
  size = AvatarSize.xxl,
  hasBorder,
}: Pick<AvatarProps, 'backgroundColor' | 'size' | 'hasBorder'>) {
  return (
    <Avatar size={size} hasBorder={hasBorder} backgroundColor={backgroundColor}>
      <UserProfileEmailIcon size={AvatarIconSize[size]} fill={Colors.custom20} />
    </Avatar>
  );
}

/** The avatar of an empty selection. */
export function AvatarPlaceholder({ size = AvatarSize.xxl }: { size?: AvatarSize }) {
  const color = Colors.custom16;
  // The drawing scales with `size` through the view box. Radius 15 plus half the stroke of 1.5
  // reaches 15.75, just inside the 16 units from centre to edge, so the dashes are not clipped.
  return (
    <Svg width={size} height={size} viewBox="0 0 32 32" aria-hidden>
      <Circle cx={16} cy={16} r={15} stroke={color} strokeWidth={1.5} strokeDasharray="4 3" fill="none" />
      <Path d="M16 8.5a4 4 0 1 0 0 8 4 4 0 0 0 0-8zM8.5 24a7.5 6 0 0 1 15 0z" fill={color} />
    </Svg>
  );
}

function PersonPicture({ size, color }: { size: number; color: string }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
      <Path d="M12 2a5.5 5.5 0 1 0 0 11 5.5 5.5 0 0 0 0-11zM2 23a10 8 0 0 1 20 0z" fill={color} />
    </Svg>
  );
}

/**
 * `size` applies to the counter only; the children bring their own size, so callers should pass
 * the same one to both.
 */
type AvatarGroupProps = { size?: AvatarSize; max?: number; children: ReactNode };

/** Overlapping avatars, followed by the number of those that do not fit. */
export function AvatarGroup({ size = AvatarSize.xxl, max, children }: AvatarGroupProps) {
  // `toArray` drops null, undefined and booleans, so children left out by a condition are neither
  // shown nor counted.
  const avatars = Children.toArray(children);
  // Without `max`, `slice` runs to the end and everything is shown. With five avatars and a `max`
  // of 3, three are shown and the counter reads "+2".
  const shown = avatars.slice(0, max);
  const restCount = avatars.length - shown.length;
  return (
    <View style={styles.group}>
      {shown.map((avatar, index) => (
        <View key={index} style={index > 0 && styles.overlapping}>
          {avatar}
        </View>
      ))}
      {restCount > 0 ? (
        <View testID="rest-avatars-counter" style={styles.overlapping}>
          <Avatar size={size} hasBorder backgroundColor={Colors.custom17}>
            <Typography
              numberOfLines={1}
              maxFontSizeMultiplier={1}
              fontSize={AvatarTextSize[size]}
              lineHeight={size}
              color={ColorsMaterialPalette.grey[500]}
            >
              {`+${restCount}`}
            </Typography>
          </Avatar>
        </View>
      ) : null}
    </View>
  );
}
