export interface TagModel {
  id: string;
  label: string;
  /** Empty for a tag that all solutions share. */
  solution: string;
  records: string[];
  /** Made in an open record form: the platform learns of it when the record is saved. */
  isNew?: boolean;
}
