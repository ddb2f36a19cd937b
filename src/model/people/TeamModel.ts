/** A team is a record of the workspace's "Teams" application. */
export interface TeamModel {
  id: string;
  name?: string;
  type?: string;
  /** Member ids. */
  members?: string[];
  /** Member ids. */
  owners?: string[];
  status?: { value?: string; updated_on?: string };
  color?: { name: string; value: string }[];
  application_id?: string;
  application_slug?: string;
  first_created?: { by?: string; on?: string };
  deleted_date?: { date?: string | null; include_time?: boolean } | null;
}
