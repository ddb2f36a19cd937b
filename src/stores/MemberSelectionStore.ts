import { makeAutoObservable, observable } from 'mobx';
import { UserFieldEntriesAllowed } from '@/model/fields/UserFieldEntriesAllowed';

/** The selection of the open member picker. */
export class MemberSelectionStore {
  /** Member ids. */
  selectedUserFieldValues: string[] = [];
  userFieldEntriesAllowed: UserFieldEntriesAllowed = UserFieldEntriesAllowed.single;

  constructor() {
    makeAutoObservable(this, { selectedUserFieldValues: observable.shallow }, { autoBind: true });
  }

  get isSingle(): boolean {
    return this.userFieldEntriesAllowed === UserFieldEntriesAllowed.single;
  }

  isSelected(memberId: string): boolean {
    return this.selectedUserFieldValues.includes(memberId);
  }

  /** Where only one member is allowed, the new one replaces the other. */
  selectMember({ id }: { id: string }, isSelected: boolean) {
    const others = this.isSingle ? [] : this.selectedUserFieldValues.filter((selected) => selected !== id);
    this.selectedUserFieldValues = isSelected || this.isSingle ? [...others, id] : others;
  }

  setSelectedUserFieldValues(memberIds: string[]) {
    this.selectedUserFieldValues = memberIds;
  }

  setUserFieldEntriesAllowed(entries: UserFieldEntriesAllowed) {
    this.userFieldEntriesAllowed = entries;
  }

  forgetWorkspace() {
    this.selectedUserFieldValues = [];
  }
}
