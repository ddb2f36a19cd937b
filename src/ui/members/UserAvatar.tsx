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
  /** The person's name, for an avatar that is a button. */
  accessibilityLabel?: string;
  /** The placeholder "current member", which means whoever is signed in. */
  isCurrentMember?: boolean;
};

/** A person's photo, or the initials, or a fallback image. */
export function UserAvatar({ userName, src, backgroundColor, isCurrentMember = false, ...props }: Props) {
  if (isCurrentMember) return <AvatarFallback {...props} />;
  if (src) return <AvatarPhoto {...props} src={src} />;
  if (userName) return <AvatarInitials {...props} label={userName} backgroundColor={backgroundColor} />;
  return <AvatarFallback {...props} />;
}
