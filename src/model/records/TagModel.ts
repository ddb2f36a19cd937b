export interface TagModel {
  id: string;
  label: string;
  /** Empty for a tag shared by all solutions. */
  solution: string;
  records: string[];
  /** Created in a record form that is not saved yet; the platform gets it together with the record. */
  isNew?: boolean;
}
