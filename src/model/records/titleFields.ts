/** What is needed of a record to show its title and to open it. Members have a full name instead, teams a name. */
export const titleFields: readonly string[] = [
  'id',
  'application_id',
  'application_slug',
  'title',
  'name',
  'full_name',
  'deleted_date',
];
