import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { NotificationModel } from '@/model/inbox/NotificationModel';
import { NotificationSection } from '@/model/inbox/NotificationSection';
import { useStores } from '@/stores/useStores';
import { CheckMarkIcon, RemoveIcon } from '@/ui/icons/icons';
import { ActionListItem } from '@/ui/lists/ActionListItem';
import { ThinDivider } from '@/ui/lists/dividers';
import { ModalHeader } from '@/ui/sheets/ModalHeader';
import { ModalWrapper } from '@/ui/sheets/ModalWrapper';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useTheme } from '@/ui/theme/useTheme';
import { type SectionOfNotifications, sectionNames } from './arrangeNotifications';
import { notificationActions } from './notificationActions';

const useStyles = makeStyles(() => ({ actions: { padding: 16, gap: 4 } }));

interface Props {
  /** The sections that the current filter shows. The menu leaves others alone. */
  sections: readonly SectionOfNotifications[];
}

/** Marks the notifications of a section, or all, as read, or deletes them. */
export const NotificationMenuModal = observer(function NotificationMenuModal({ sections }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const { notificationStore } = useStores();
  const { isItAllNotifications: isForAll = false, section = NotificationSection.today } =
    notificationStore.notificationMenu ?? {};
  const close = () => notificationStore.setIsMenuModalVisible(false);

  const run = (action: (notifications: NotificationModel[]) => Promise<void>) => {
    const chosen = isForAll ? sections : sections.filter((shown) => shown.section === section);
    close();
    void action(chosen.flatMap(({ notifications }) => notifications));
  };
  return (
    <ModalWrapper
      testId="notification-menu"
      isVisible={notificationStore.isMenuModalVisible}
      onClose={close}
      isDefaultPaddings={false}
      isSafeTopInset
    >
      <ModalHeader
        hasTopBar
        title={t(isForAll ? 'notifications.all' : sectionNames[section])}
        leftComponent="none"
        rightComponent="none"
      />
      <ThinDivider />
      <View style={styles.actions}>
        <ActionListItem
          testID="notifications-mark-read"
          item={{
            title: t(isForAll ? 'notifications.menu-modal.all-as-read' : 'notifications.menu-modal.as-read'),
            icon: <CheckMarkIcon fill={colors.main.primary} />,
            onPress: () => run(notificationActions.markAllAsRead),
          }}
        />
        <ActionListItem
          testID="notifications-delete"
          item={{
            title: t(isForAll ? 'notifications.menu-modal.delete-all' : 'notifications.menu-modal.delete'),
            icon: <RemoveIcon size={20} fill={colors.main.error} />,
            activeColor: colors.main.error,
            onPress: () => run(notificationActions.deleteAll),
          }}
        />
      </View>
    </ModalWrapper>
  );
});
