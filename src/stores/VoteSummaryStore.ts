/*
 * Holds the members shown in the open vote summary; each set replaces the whole list, and leaving
 * the workspace empties it.
 */
import { makeAutoObservable, observable } from 'mobx';
import type { VoteSummaryMember } from '@/model/fields/VoteSummaryMember';

/** The votes in the open summary sheet. */
export class VoteSummaryStore {
  voteSummaryMembers: VoteSummaryMember[] = [];

  constructor() {
    makeAutoObservable(this, { voteSummaryMembers: observable.shallow }, { autoBind: true });
  }

  setVoteModalSummary(members: VoteSummaryMember[]) {
    this.voteSummaryMembers = members;
  }

  forgetWorkspace() {
    this.voteSummaryMembers = [];
  }
}
