/** Another member who has the edited record open. */
export interface RecordWatcherModel {
  id: string;
  memberId: string;
  recordId: string;
}
