import { AvatarFallback, AvatarInitials, AvatarPhoto } from './avatars';
import type { AvatarSize } from './AvatarSize';

type Props = {
  size?: AvatarSize;
  backgroundColor?: string;
  /** The person's initials. */
  userName?: string;
  src?: string | null;
  hasBorder?: boolean;
  onPress?: () => void;
  /** The person's name, for an avatar that can be pressed. */
  accessibilityLabel?: string;
  /** The pseudo member that stands for whoever is signed in. */
  isCurrentMember?: boolean;
};

/** A person's photo, else the initials, else a fallback picture. */
export function UserAvatar({ userName, src, backgroundColor, isCurrentMember = false, ...props }: Props) {
  if (isCurrentMember) return <AvatarFallback {...props} />;
  if (src) return <AvatarPhoto {...props} src={src} />;
  if (userName) return <AvatarInitials {...props} label={userName} backgroundColor={backgroundColor} />;
  return <AvatarFallback {...props} />;
}
