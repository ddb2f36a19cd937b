/*
 * Draws the cover behind the top of the own profile and loads its picture by template. The parent
 * supplies two animated values, one that moves the whole area and one that fades only the picture.
 */
import { Image } from 'expo-image';
import { Animated } from 'react-native';
import { UserProfileService } from '@/api/UserProfileService';
import { useLoad } from '@/ui/hooks/useLoad';
import { makeStyles } from '@/ui/theme/makeStyles';
import { DEFAULT_NAVBAR_COLOR, HEADER_MAX_HEIGHT, PULL } from './useCollapsingHeader';

type Motion = Animated.AnimatedInterpolation<number>;
type Props = { coverTemplate?: string; offset: Motion; opacity: Motion };

const useStyles = makeStyles(() => ({
  cover: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    height: HEADER_MAX_HEIGHT + PULL,
    backgroundColor: DEFAULT_NAVBAR_COLOR,
  },
  picture: { width: '100%', height: '100%' },
}));

/** The picture behind the top of the profile; without one a plain area. */
export function ProfileCover({ coverTemplate, offset, opacity }: Props) {
  const styles = useStyles();
  // The stored profile has the string "null" for no cover.
  const template = coverTemplate && coverTemplate !== 'null' ? coverTemplate : undefined;
  // The template is also the key of the load, so choosing another cover loads another picture.
  const { data: address } = useLoad(template, () => UserProfileService.getCoverImage(template ?? ''));
  // The fading view lies inside the moving one, so the plain background stays visible while the
  // picture fades out.
  return (
    <Animated.View style={[styles.cover, { transform: [{ translateY: offset }] }]}>
      {address ? (
        <Animated.View testID="profile-cover" style={[styles.picture, { opacity }]}>
          <Image source={address} accessibilityLabel="" contentFit="cover" style={styles.picture} />
        </Animated.View>
      ) : null}
    </Animated.View>
  );
}
