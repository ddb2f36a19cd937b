import type { StyleProp, TextStyle } from 'react-native';
import { View } from 'react-native';
import { getProfileImageURL } from '@/utils/fileAddresses';
import type { FileObject } from '@/utils/FileObject';
import { namedDrawing } from '../icons/namedDrawing';
import { withAlpha } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont, SmallFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { AvatarSize } from './AvatarSize';
import { UserAvatar } from './UserAvatar';

export type MemberProps = {
  firstName?: string;
  lastName?: string;
  initials?: string;
  profileImage?: FileObject | null;
  isCurrentMember?: boolean;
  shouldShowName?: boolean;
  avatarSize?: AvatarSize;
  shouldAddBorder?: boolean;
  profileAvatarCircleColor?: string;
  onPress?: () => void;
  /** The compact style for cells. */
  onGrid?: boolean;
  /** Uses the background of cells outside a cell. */
  onFormatPickerModal?: boolean;
  backgroundColor?: string;
  shouldFillBackground?: boolean;
  hasContainerBorder?: boolean;
  color?: string;
  nameStyles?: StyleProp<TextStyle>;
};

const PHOTO_SIDE = 300;

const useStyles = makeStyles(({ colors, isLightTheme, text }) => ({
  chip: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, maxWidth: '100%', borderRadius: 22 },
  border: {
    borderWidth: 1,
    borderColor: isLightTheme
      ? colors.progress.backgroundDark
      : withAlpha(colors.progress.backgroundDark, 0.2),
  },
  name: { flexShrink: 1, marginLeft: 8, marginRight: 16 },
  compactName: { flexShrink: 1, marginHorizontal: 6, fontWeight: text.extraSmall.weight },
}));

/** A member's avatar, with or without the name, as a chip. */
export function Member({
  firstName = '',
  lastName = '',
  initials,
  profileImage,
  isCurrentMember = false,
  shouldShowName = false,
  avatarSize = AvatarSize.l,
  shouldAddBorder = false,
  profileAvatarCircleColor = '',
  onPress,
  onGrid = false,
  onFormatPickerModal = false,
  backgroundColor,
  shouldFillBackground = true,
  hasContainerBorder = false,
  color,
  nameStyles,
}: MemberProps) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  const cellColor = shouldFillBackground
    ? colors.container.fieldTag
    : colors.materialColorPalette.colorBackground;
  const chipColor =
    onGrid || onFormatPickerModal ? backgroundColor || cellColor : colors.container.fieldBackground;
  const name = `${firstName} ${lastName}`.trim();
  const isAlone = Boolean(name) && !shouldShowName && !onPress;
  const nameColor = { color: color || colors.texts.inputText };

  return (
    <View
      testID="member-avatar"
      {...(isAlone && namedDrawing(name))}
      style={[styles.chip, { backgroundColor: chipColor }, hasContainerBorder && styles.border]}
    >
      <UserAvatar
        isCurrentMember={isCurrentMember}
        onPress={onPress}
        accessibilityLabel={name}
        backgroundColor={profileAvatarCircleColor}
        hasBorder={shouldAddBorder}
        size={avatarSize}
        userName={initials}
        src={getProfileImageURL(profileImage, PHOTO_SIDE, PHOTO_SIDE, true)}
      />
      {shouldShowName && onGrid ? (
        <SmallFont
          testID={`member-item-${firstName}-${lastName}`}
          numberOfLines={1}
          style={[styles.compactName, nameColor]}
        >
          {name}
        </SmallFont>
      ) : null}
      {shouldShowName && !onGrid ? (
        <MediumFont numberOfLines={1} style={[styles.name, nameColor, nameStyles]}>
          {name}
        </MediumFont>
      ) : null}
    </View>
  );
}
