export interface TagModel {
  id: string;
  label: string;
  solution: string;
  records: string[];
}
