import { observer } from 'mobx-react-lite';
import { useTranslation } from '@/i18n/useTranslation';
import { NotificationSection } from '@/model/inbox/NotificationSection';
import { useStores } from '@/stores/useStores';
import { Touchable } from '../buttons/Touchable';
import { MoreVerticalIcon } from '../icons/icons';
import { useTheme } from '../theme/useTheme';

interface Props {
  section?: NotificationSection;
  /** The name of the section. */
  name?: string;
  /** The header's button, which applies to all sections. */
  isItAllNotifications?: boolean;
}

/** Opens the menu of the notifications. */
export const NavigationMore = observer(function NavigationMore({
  section = NotificationSection.today,
  name,
  isItAllNotifications = false,
}: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { notificationStore } = useStores();
  return (
    <Touchable
      testID="notifications-more"
      accessibilityLabel={`${t('accessibility.more')}${name ? `: ${name}` : ''}`}
      hitSlop={12}
      onPress={() => {
        notificationStore.setNotificationMenu({ section, isItAllNotifications });
        notificationStore.setIsMenuModalVisible(true);
      }}
      style={{ marginRight: isItAllNotifications ? 16 : 0 }}
    >
      <MoreVerticalIcon fill={isItAllNotifications ? colors.main.light : colors.placeholderColor} />
    </Touchable>
  );
});
