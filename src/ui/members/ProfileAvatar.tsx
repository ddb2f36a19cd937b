/*
 * Draws a round avatar that holds either a photo or, failing that, initials or an icon.
 * `ProfileAvatar` first derives an image address and shows the photo unless that same address has
 * already failed to load. A load error is kept in state, so the next render falls through to the
 * second branch, which works out the colours of the outer circle. `Initials` then picks the
 * content through an ordered chain of checks, and `InitialsText` draws the letters. Both branches
 * pass the press handler and the label to the same kind of `Touchable`.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Colors } from '@/model/colors/Colors';
import { getProfileImageURL } from '@/utils/fileAddresses';
import type { FileObject } from '@/utils/FileObject';
import { Touchable } from '../buttons/Touchable';
import { UserProfileEmailIcon } from '../icons/icons';
import { getTextColorOn } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { Typography } from '../theme/typography';
import { useTheme } from '../theme/useTheme';

type InitialsLook = {
  initials?: string;
  isInvited?: boolean;
  /** Small initials on a filled circle. */
  shouldShowSmallText?: boolean;
  /**
   * Read only when `shouldShowSmallText` is set too, because `Initials` returns earlier without
   * it.
   */
  shouldShowBigInitials?: boolean;
  /**
   * Raises the small text from 12 to 16; it has no effect when `shouldShowBigInitials` is set.
   */
  isMediumTextSize?: boolean;
};

export type ProfileAvatarProps = InitialsLook & {
  profileImage?: FileObject | null;
  size?: { width?: number; height?: number };
  onPress?: () => void;
  /** The person's name, for an avatar that is a button. */
  accessibilityLabel?: string;
  /** The extra-large variant, with a border around the photo. */
  shouldAddBorder?: boolean;
  /**
   * Lays a ring over the circle in the initials branch; a photo is shown without it.
   */
  shouldShowInitialsBorder?: boolean;
  /**
   * Colours the border of the initials circle unless `shouldAddBorder` is set, and with
   * `shouldShowSmallText` it also becomes the fill.
   */
  circleColor?: string;
};

/**
 * Replaces a missing width and a missing height separately, so a `size` of only `{ width: 40 }`
 * gives a box of 40 by 58.
 */
const DEFAULT_SIDE = 58;
const PHOTO_SIDE = 201;

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  circle: { flexShrink: 0, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  photo: { width: '100%', height: '100%' },
  photoBorder: { borderWidth: 2, borderColor: isLightTheme ? colors.main.light : 'transparent' },
  ring: {
    position: 'absolute',
    top: -2,
    right: -2,
    bottom: -2,
    left: -2,
    borderWidth: 2,
    borderRadius: 1000,
    borderColor: colors.main.light,
  },
  disc: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 1000,
    borderColor: colors.main.light,
    backgroundColor: colors.container.circleOrange,
  },
  invited: { backgroundColor: Colors.custom8 },
}));

/** The avatar of a person or team: the photo, or the initials. */
export function ProfileAvatar(props: ProfileAvatarProps) {
  const { initials, profileImage, size, shouldAddBorder = false, circleColor } = props;
  const { onPress, accessibilityLabel } = props;
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  // Holds the address that failed instead of a flag, so a different photo is tried at once without
  // any reset.
  const [failedSource, setFailedSource] = useState<string>();

  const width = size?.width ?? DEFAULT_SIDE;
  // The radius comes from the width alone: 58 by 58 gets 29 and is a circle, while a different
  // height gives another shape.
  const box = { width, height: size?.height ?? DEFAULT_SIDE, borderRadius: width / 2 };
  // The same dimensions are requested whatever `size` is, and the photo is then fitted to the box.
  const photo = getProfileImageURL(profileImage, PHOTO_SIDE, PHOTO_SIDE, true);

  if (photo && photo !== failedSource) {
    return (
      <Touchable accessibilityLabel={accessibilityLabel} onPress={onPress} style={[styles.circle, box]}>
        <Image
          testID="ProfileImage"
          accessibilityLabel=""
          source={photo}
          recyclingKey={photo}
          contentFit="cover"
          onError={() => setFailedSource(photo)}
          style={[styles.photo, { borderRadius: box.borderRadius }, shouldAddBorder && styles.photoBorder]}
        />
      </Touchable>
    );
  }

  const { circleOrange } = colors.container;
  const emptyColor = initials ? 'transparent' : colors.progress.backgroundDark;
  // An empty `circleColor` counts as missing because of `||`. With initials "AB" and no
  // `circleColor`, the fill for small text is `circleOrange`; without initials it is the grey-area
  // colour already in `emptyColor`.
  const smallTextColor = circleColor || (initials ? circleOrange : emptyColor);
  return (
    <Touchable
      testID="profile-circle"
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      style={[
        styles.circle,
        box,
        {
          backgroundColor: props.shouldShowSmallText ? smallTextColor : emptyColor,
          borderWidth: initials ? 2 : 0,
          borderColor: shouldAddBorder ? colors.main.light : circleColor || circleOrange,
        },
      ]}
    >
      <Initials
        {...props}
        isExtraLarge={shouldAddBorder}
        color={props.shouldShowSmallText ? getTextColorOn(smallTextColor) : colors.main.light}
      />
      {props.shouldShowInitialsBorder ? <View pointerEvents="none" style={styles.ring} /> : null}
    </Touchable>
  );
}

/**
 * The order of the checks decides which flag wins: invited, then extra large, then the default
 * disc, then small text. Moving one changes what is drawn when several flags are set.
 */
function Initials(props: InitialsLook & { isExtraLarge: boolean; color: string }) {
  const { color, initials, isInvited, isExtraLarge, shouldShowSmallText } = props;
  const styles = useStyles();
  const { container, main } = useTheme().currentTheme.colors;
  if (isInvited) {
    return (
      <View style={[styles.disc, styles.invited]}>
        <Svg width="50%" height="50%" viewBox="0 0 24 24" aria-hidden>
          <Path
            d="M9 4a4 4 0 1 0 0 8 4 4 0 0 0 0-8zM2 20a7 7 0 0 1 14 0M19 8v6M16 11h6"
            stroke={main.light}
            strokeWidth={2}
            strokeLinecap="round"
            fill="none"
          />
        </Svg>
      </View>
    );
  }
  if (isExtraLarge) return <InitialsText size={48} lineHeight={56} initials={initials} color={color} />;
  // The disc has its own orange fill, so the text colour is derived from that fill and the `color`
  // prop is not used here.
  if (!shouldShowSmallText) {
    return (
      <View style={styles.disc}>
        <InitialsText
          size={20}
          weight={500}
          initials={initials}
          color={getTextColorOn(container.circleOrange)}
        />
      </View>
    );
  }
  if (!initials) return <UserProfileEmailIcon size={16} fill={Colors.custom20} />;
  if (props.shouldShowBigInitials)
    return <InitialsText size={20} lineHeight={24} initials={initials} color={color} />;
  return (
    <InitialsText size={props.isMediumTextSize ? 16 : 12} lineHeight={16} initials={initials} color={color} />
  );
}

type InitialsTextProps = {
  initials?: string;
  size: number;
  lineHeight?: number;
  weight?: number;
  color: string;
};

/**
 * The font scale is capped at 1 because the circle does not grow with the system's text size, and
 * larger letters would be cut off.
 */
function InitialsText({ initials, size, lineHeight, weight = 400, color }: InitialsTextProps) {
  const { text } = useTheme().currentTheme;
  return (
    <Typography
      aria-hidden
      numberOfLines={1}
      maxFontSizeMultiplier={1}
      fontFamily={text.family.regular}
      fontSize={size}
      lineHeight={lineHeight}
      fontWeight={weight}
      color={color}
    >
      {initials}
    </Typography>
  );
}
