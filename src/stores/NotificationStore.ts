import { makeAutoObservable, observable } from 'mobx';
import type { NotificationModel } from '@/model/inbox/NotificationModel';
import type { NotificationSection } from '@/model/inbox/NotificationSection';
import type { RecordModel } from '@/model/records/RecordModel';

/** The open notification menu: for a single section, or for all notifications. */
export interface NotificationMenu {
  section: NotificationSection;
  isItAllNotifications: boolean;
}

/** The member's notifications in the current workspace. */
export class NotificationStore {
  notifications: NotificationModel[] = [];
  /** The records that the notifications are about. */
  records: RecordModel[] = [];
  isMenuModalVisible = false;
  notificationMenu: NotificationMenu | undefined = undefined;
  isLoading = false;
  /** What the member has deleted here: a response that was on its way may still have it. */
  private readonly deletedIds = new Set<string>();
  /** Loading failed, so notifications may be missing from the list. */
  hasFailedToLoad = false;
  isBadgeVisible = false;
  /** The device's push token; undefined until the device is registered. */
  FCMToken: string | undefined = undefined;

  constructor() {
    makeAutoObservable(
      this,
      { notifications: observable.shallow, records: observable.shallow },
      { autoBind: true },
    );
  }

  get unseenNotifications(): number {
    return this.notifications.filter(({ read }) => !read).length;
  }

  get recordsById(): ReadonlyMap<string, RecordModel> {
    return new Map(this.records.map((record) => [record.id, record]));
  }

  setFCMToken(token: string | undefined) {
    this.FCMToken = token;
  }

  setIsLoading(isLoading: boolean) {
    this.isLoading = isLoading;
  }

  setIsBadgeVisible(isVisible: boolean) {
    this.isBadgeVisible = isVisible;
  }

  setHasFailedToLoad(hasFailed: boolean) {
    this.hasFailedToLoad = hasFailed;
  }

  setNotifications(notifications: NotificationModel[]) {
    this.notifications = notifications.filter(({ id }) => !this.deletedIds.has(id));
    this.hasFailedToLoad = false;
  }

  setRecords(records: RecordModel[]) {
    this.records = records;
  }

  addNotification(notification: NotificationModel) {
    const isHeld = this.notifications.some(({ id }) => id === notification.id);
    // Pushes are applied once more on top of a response that was on its way.
    if (isHeld || this.deletedIds.has(notification.id)) return;
    this.notifications = [...this.notifications, notification];
  }

  /** Removes and returns them. */
  removeNotifications(ids: readonly string[]): NotificationModel[] {
    const removedIds = new Set(ids);
    for (const id of ids) this.deletedIds.add(id);
    const removed = this.notifications.filter(({ id }) => removedIds.has(id));
    this.notifications = this.notifications.filter(({ id }) => !removedIds.has(id));
    return removed;
  }

  /** Puts notifications back that could not be deleted. */
  restoreNotifications(removed: readonly NotificationModel[]) {
    for (const { id } of removed) this.deletedIds.delete(id);
    const heldIds = new Set(this.notifications.map(({ id }) => id));
    this.notifications = [...this.notifications, ...removed.filter(({ id }) => !heldIds.has(id))];
  }

  updateNotification({ id, read }: { id?: string; read?: boolean }) {
    if (id === undefined || read === undefined) return;
    this.markNotifications([id], read);
  }

  markNotifications(ids: readonly string[], read: boolean) {
    const changedIds = new Set(ids);
    this.notifications = this.notifications.map((notification) =>
      changedIds.has(notification.id) ? { ...notification, read } : notification,
    );
  }

  setIsMenuModalVisible(isVisible: boolean) {
    this.isMenuModalVisible = isVisible;
  }

  setNotificationMenu({ section, isItAllNotifications }: NotificationMenu) {
    this.notificationMenu = { section, isItAllNotifications };
  }

  forgetWorkspace() {
    this.notifications = [];
    this.deletedIds.clear();
    this.hasFailedToLoad = false;
    this.records = [];
    this.notificationMenu = undefined;
  }
}
