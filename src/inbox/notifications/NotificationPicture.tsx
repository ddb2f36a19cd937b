import type { ComponentType } from 'react';
import { View } from 'react-native';
import { Colors } from '@/model/colors/Colors';
import { NotificationAction } from '@/model/inbox/NotificationAction';
import type { NotificationModel } from '@/model/inbox/NotificationModel';
import { TargetType } from '@/model/inbox/notificationParameters';
import type { MemberModel } from '@/model/people/MemberModel';
import { icon, type IconProps, line, UserProfileEmailIcon } from '@/ui/icons/icons';
import { ProfileAvatar } from '@/ui/members/ProfileAvatar';
import { withAlpha } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { lookUp } from '@/utils/lookUp';
import { getInitials } from '@/utils/text';
import { checkHasReachedLimit } from './makeDescription';

const AutomationIcon = icon('AutomationIcon', line('M13 3L5 14h6l-1 7 8-11h-6z'));
const ApiIcon = icon('ApiIcon', line('M8 7l-5 5 5 5M16 7l5 5-5 5M13.5 5l-3 14'));

interface Sign {
  Icon: ComponentType<IconProps>;
  color: string;
}

const mail: Sign = { Icon: UserProfileEmailIcon, color: Colors.bYellow };

const signs: Partial<Record<string, Sign>> = {
  [NotificationAction.emailReply]: mail,
  [NotificationAction.emailSend]: mail,
  [NotificationAction.changePassword]: mail,
  [NotificationAction.changePasswordEmail]: mail,
  [NotificationAction.importCompleted]: mail,
  [NotificationAction.importFailed]: { ...mail, color: Colors.dRed },
  [NotificationAction.automationEmail]: { Icon: AutomationIcon, color: Colors.bBlue },
  [NotificationAction.automationError]: { Icon: AutomationIcon, color: Colors.dRed },
};

const limitIcons: Partial<Record<string, Sign['Icon']>> = {
  [TargetType.automation]: AutomationIcon,
  [TargetType.api]: ApiIcon,
};

function getSign({ action, parameters, target }: NotificationModel): Sign | undefined {
  if (action !== NotificationAction.actionLimit) return lookUp(signs, action);
  const Icon = lookUp(limitIcons, target?.target_type);
  const color = checkHasReachedLimit(parameters?.limit) ? Colors.dRed : Colors.bOrange;
  return Icon && { Icon, color };
}

const SIDE = 28;

const useStyles = makeStyles(() => ({
  sign: { width: SIDE, height: SIDE, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
}));

/** The member who caused the notification or, where nobody did, a sign of what it is about. */
export function NotificationPicture({
  notification,
  actor,
}: {
  notification: NotificationModel;
  actor?: MemberModel;
}) {
  const styles = useStyles();
  const sign = getSign(notification);
  if (sign) {
    return (
      <View style={[styles.sign, { backgroundColor: withAlpha(sign.color, 0.16) }]}>
        <sign.Icon size={18} fill={sign.color} />
      </View>
    );
  }
  return (
    <ProfileAvatar
      shouldShowSmallText
      size={{ width: SIDE, height: SIDE }}
      initials={getInitials(actor?.fullName?.first_name, actor?.fullName?.last_name)}
      profileImage={actor?.profileImage?.[0]}
    />
  );
}
