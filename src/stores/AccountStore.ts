import { makeAutoObservable, observable, reaction } from 'mobx';
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import type { AccountModel } from '@/api/AccountService';
import { PushNotificationsService } from '@/api/PushNotificationsService';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { keyValueStore } from '@/platform/keyValueStore';
import { repeatUntilDone } from '@/utils/repeatUntilDone';
import { forgetWorkspace } from './forgetWorkspace';
import { getStores } from './getStores';

/**
 * The member's workspaces. Unlike other stores this one sends requests and writes to storage: switching the workspace
 * stores its id, which is sent with every request, and loads its details.
 */
export class AccountStore {
  isLoading = false;
  currentAccount: AccountModel | null = null;
  accountList: AccountModel[] = [];
  /** The current workspace's slug; an empty string when none is selected. */
  accountId = '';
  isModalOpen = false;

  constructor() {
    makeAutoObservable(
      this,
      {
        currentAccount: observable.ref,
        accountList: observable.shallow,
        hasAccount: false,
      },
      { autoBind: true },
    );
    reaction(
      () => this.accountId,
      (accountId) => {
        if (accountId) void this.switchWorkspace(accountId);
      },
    );
  }

  setIsLoading(isLoading: boolean) {
    this.isLoading = isLoading;
  }

  setAccountsList(accounts: AccountModel[]) {
    this.accountList = accounts;
    this.isLoading = false;
  }

  setAccountId(id: string): Promise<void> {
    this.accountId = id;
    return Promise.resolve();
  }

  handleModal(isOpen: boolean) {
    this.isModalOpen = isOpen;
  }

  hasAccount(slug: string): boolean {
    return this.accountList.some((account) => account.slug === slug);
  }

  setCurrentAccount(account: AccountModel | null) {
    this.currentAccount = account;
  }

  forgetWorkspace() {
    this.currentAccount = null;
  }

  private async switchWorkspace(accountId: string) {
    const isLeft = () => this.accountId !== accountId;
    forgetWorkspace();
    try {
      // The HTTP client prefers "template-account" to "accountId", so it must be removed.
      await keyValueStore.removeItem('template-account');
      if (isLeft()) return;
      await keyValueStore.setItem('accountId', accountId);
      if (isLeft()) return;
      void registerForPush();
      // Already loaded by now, but not part of a browser's first script.
      const { AccountService } = await import('@/api/AccountService');
      // Repeat it, because a workspace without its details has no live updates. Only the first failure shows an alert.
      await repeatUntilDone(
        async (count) => {
          if (count > 0 && !AccessTokenProviderImplementation.accessToken()) return false;
          const account = await AccountService.getAccount(accountId, count > 0);
          if (account && !isLeft()) this.setCurrentAccount(account);
          return account !== null;
        },
        () => !isLeft(),
      );
    } catch (error) {
      void ErrorReportingService.captureException(error);
    }
  }
}

async function registerForPush(): Promise<void> {
  try {
    const token = await PushNotificationsService.registerDevice();
    if (token) getStores().notificationStore.setFCMToken(token);
  } catch (error) {
    void ErrorReportingService.captureException(error);
  }
}
