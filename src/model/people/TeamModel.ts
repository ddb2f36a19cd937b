export const TeamTypes = { private: '1', public: '2' } as const;
export type TeamTypes = (typeof TeamTypes)[keyof typeof TeamTypes];

export const TeamStatuses = { active: '1', inactive: '2' } as const;
export type TeamStatuses = (typeof TeamStatuses)[keyof typeof TeamStatuses];

/** The team that every member belongs to; lists of teams leave it out. */
export const TEAM_NAME_EVERYONE = 'Everyone';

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
