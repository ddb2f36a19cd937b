/*
 * Joins the avatar, the camera badge and the crop sheet around one picked picture. Both
 * `onAddImagePress` and the avatar's menu lead to `useAddImage`, whose `pickedPicture` opens
 * `CropModal`. From there, `savePicture` stores the result, or closing drops the picked one.
 */
import { View } from 'react-native';
import type { UserProfile } from '@/api/UserProfileProviderImplementation';
import { useTranslation } from '@/i18n/useTranslation';
import { Touchable } from '@/ui/buttons/Touchable';
import { ProfileAvatar } from '@/ui/members/ProfileAvatar';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { getInitials } from '@/utils/text';
import { CameraIcon } from '../profileIcons';
import { CropModal } from './CropModal';
import { useAddImage } from './useAddImage';
import { useUpdateImage } from './useUpdateImage';

type Props = { profile: UserProfile | undefined; size: number };

/**
 * The negative offsets let the badge hang over the corner of the avatar, and the border in the
 * background colour sets it apart from the picture. A radius of half the width makes it round.
 */
const useStyles = makeStyles(({ colors }) => ({
  badge: {
    position: 'absolute',
    right: -10,
    bottom: -6,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 16,
    borderColor: colors.materialColorPalette.colorBackground,
    backgroundColor: colors.main.primary,
  },
}));

/** The signed-in member's picture, or the initials, with the button to choose another one. */
export function ProfilePicture({ profile, size }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  const { pickedPicture, dropPickedPicture, savePicture, onAddImagePress } = useAddImage();
  // Undefined while the profile has no image: the avatar then has no press handler, and the badge
  // is the way to add a picture.
  const onUpdateImagePress = useUpdateImage(profile?.profileImage, onAddImagePress);
  return (
    <View>
      <ProfileAvatar
        size={{ width: size, height: size }}
        profileImage={profile?.profileImage}
        initials={getInitials(profile?.firstName, profile?.lastName)}
        accessibilityLabel={t('public-user-profile.update-image.title')}
        onPress={onUpdateImagePress}
        shouldShowSmallText
        shouldShowBigInitials
      />
      <Touchable
        testID="add-profile-image"
        accessibilityLabel={t('public-user-profile.add-image.add-image-title')}
        hitSlop={6}
        onPress={onAddImagePress}
        style={styles.badge}
      >
        <CameraIcon size={18} fill={colors.main.light} />
      </Touchable>
      <CropModal picture={pickedPicture} onClose={dropPickedPicture} onCropped={savePicture} />
    </View>
  );
}
