import { makeAutoObservable, observable, reaction } from 'mobx';
import { AccessTokenProviderImplementation } from '@/api/AccessTokenProviderImplementation';
import { AccountService, type AccountModel } from '@/api/AccountService';
import { PushNotificationsService } from '@/api/PushNotificationsService';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { keyValueStore } from '@/platform/keyValueStore';
import { forgetWorkspace } from './forgetWorkspace';
import { getStores } from './getStores';

/** The maximum delay in seconds between retries of loading a workspace's details. */
const LONGEST_WAIT = 60;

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
        if (accountId) void this.enterWorkspace(accountId);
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

  private async enterWorkspace(accountId: string) {
    const isLeft = () => this.accountId !== accountId;
    forgetWorkspace();
    try {
      // The HTTP client prefers "template-account" to "accountId", so it must be removed.
      await keyValueStore.removeItem('template-account');
      if (isLeft()) return;
      await keyValueStore.setItem('accountId', accountId);
      if (isLeft()) return;
      void registerForPush();
      let account = await AccountService.getAccount(accountId);
      // Retry, because a workspace without its details has no live updates. Only the first failure shows an alert.
      for (let seconds = 2; !account; seconds = Math.min(seconds * 2, LONGEST_WAIT)) {
        await new Promise((resolve) => setTimeout(resolve, seconds * 1000));
        if (isLeft()) return;
        const isSignedIn = AccessTokenProviderImplementation.accessToken() !== '';
        if (isSignedIn) account = await AccountService.getAccount(accountId, true);
      }
      if (!isLeft()) this.setCurrentAccount(account);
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
