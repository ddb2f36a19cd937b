/** The entities that the platform stores and sends, in the format of the API. */

export type JsonObject = { [key: string]: unknown };

export interface Entity {
  id: string;
}

export interface User extends Entity {
  slug: string;
  number: number;
  email: string;
  first_name: string;
  last_name: string;
  /** Missing for users who only sign in with an identity provider. */
  password_hash?: string;
  last_change_date_password: string | null;
  requires_code: boolean;
  /** False until the user has finished signing up. */
  is_registered: boolean;
  default_account: string | null;
  language: string;
  locale: string;
  timezone: string;
  theme: string;
  phones: JsonObject[];
  /** The fields of the personal profile, by their API names. */
  profile: JsonObject;
}

export interface Session extends Entity {
  user: string;
  browser: string;
  operation_system: string;
  ip_address: string;
  location: string;
  datetime: string;
  client_id: string | null;
}

/** An entry of the login history, which outlives its session and has the same id. */
export interface SignIn extends Entity {
  user: string;
  datetime: string;
  ended_on: string | null;
  parameters: {
    browser: string;
    operation_system: string;
    ip_address: string;
    location: { city: string; country_name: string } | null;
    /** 1: password, 2: Google, 3: Microsoft, 4: Apple. */
    auth_method: number;
  };
}

export interface Account extends Entity {
  slug: string;
  name: string;
  owner: number;
  imageURL?: string;
  filestack_api_key: string | null;
  /** A template's workspace is readable for everybody and cannot be changed. */
  is_template: boolean;
  requires_two_factor: boolean;
  is_ip_restricted: boolean;
  password_change_days: number;
  members_application: string;
  teams_application: string;
}

export interface Permissions {
  level: 'all_members' | 'teams' | 'advanced' | 'private_to_me';
  members: { entity: string; access: string }[];
  teams: { entity: string; access: string }[];
  owners: string[];
}

export interface Solution extends Entity {
  account: string;
  slug: string;
  name: string;
  description: JsonObject;
  logo_color: string;
  logo_icon: string;
  hidden: boolean;
  permissions: Permissions;
  created: string;
  created_by: string;
  updated: string;
  updated_by: string;
  delete_date: string | null;
  deleted_by: string | null;
}

export interface Choice {
  label: string;
  value: string;
  value_color?: string;
  value_order?: number;
  is_complete?: boolean;
  [key: string]: unknown;
}

export interface Field {
  slug: string;
  label: string;
  field_type: string;
  icon?: string;
  is_new?: boolean;
  params: JsonObject;
  [key: string]: unknown;
}

export interface Application extends Entity {
  account: string;
  solution: string;
  name: string;
  slug: string;
  order: number;
  hidden: boolean;
  /** A system application of the workspace: its members or teams. */
  system: boolean;
  icon: string;
  primary_field: string;
  structure: Field[];
  structure_layout: JsonObject;
  field_permissions: JsonObject;
  settings: JsonObject;
  permissions: Permissions;
  next_autonumber: number;
}

interface Stamp {
  by: string;
  on: string;
}

export interface RecordData extends Entity {
  application_id: string;
  application_slug: string;
  title: string;
  first_created: Stamp;
  last_updated: Stamp;
  deleted_date: { date: string | null; include_time: boolean };
  comments_count: number;
  followed_by: string[];
  autonumber: number;
  ranking: { [report: string]: string };
  [slug: string]: unknown;
}

/** A member of a workspace: a record of its members application. */
export interface Member extends RecordData {
  user: string | null;
  email: string[];
  full_name: { title: string; first_name: string; middle_name: string; last_name: string; sys_root: string };
  status: { value: string; updated_on: string };
  role: string;
  type: string;
  teams: string[];
}

export interface Report extends Entity {
  account: string;
  solution: string;
  application: string;
  label: string;
  view_mode: string;
  order: number;
  is_private: boolean;
  private_member: string | null;
  is_locked: boolean;
  owner: string;
  parent_folder: string | null;
  state: JsonObject;
  [key: string]: unknown;
}

export interface Folder extends Entity {
  label: string;
  solution: string;
  application: string;
  order: number;
  owner: string;
}

export interface Widget extends Entity {
  report: string;
  tab: string;
  widget_type: string;
  name: string;
  params: JsonObject;
  [key: string]: unknown;
}

export interface Tag extends Entity {
  label: string;
  /** The solution in which the tag was created. */
  solution: string;
  /** Whether all solutions of the workspace can use it. */
  is_shared: boolean;
}

export interface Comment extends Entity {
  record: string;
  application: string;
  member: string;
  message: JsonObject;
  type: 'comment' | 'email';
  assigned_to: string | null;
  resolved_by: string | null;
  resolved_on: string | null;
  reactions: { emoji: string; member: string }[];
  created_on: string;
  key: string;
  parent_comment: string | null;
}

export interface HistoryEntry extends Entity {
  target_id: string;
  action: string;
  actor_id: string;
  datetime: string;
  parameters: JsonObject;
  automation_data?: JsonObject;
}

export interface Notification extends Entity {
  account: string;
  member: string;
  actor_id: string;
  action: string;
  datetime: string;
  read: boolean;
  target: JsonObject;
  parameters: JsonObject;
}

export interface FavoriteGroup extends Entity {
  account: string;
  user: string;
  model: string;
  favorites: { object_id: string; pinned_on: string | null; order: number }[];
}

export interface Visit extends Entity {
  member: string;
  object_type: string;
  object_id: string;
  solution_id: string;
  datetime: string;
}

export interface Task extends Entity {
  account: string;
  title: string;
  description: string;
  assigned_to: string;
  due_date: { to_date: { date: string | null; include_time: boolean } } | null;
  priority: string;
  status: 'open' | 'resolved';
  resolved_date: string | null;
  first_created: Stamp;
  last_updated: Stamp;
}

export interface WorkSettings extends Entity {
  member: string;
  type: 'open' | 'closed';
  group_by: string | null;
  sort: { field: string; direction: string };
}

export interface StoredFile extends Entity {
  mimetype: string;
  filename: string;
  size: number;
  /** The content, base64 encoded. */
  content: string;
}

export interface FileValue extends Entity {
  handle: string;
  file_type: string;
  metadata: JsonObject;
  transform_options: JsonObject;
  [key: string]: unknown;
}

export interface Template extends Entity {
  name: string;
  description: string;
  account: string;
  solution: string;
  categories: string[];
  is_featured: boolean;
  [key: string]: unknown;
}

export interface TemplateCategory extends Entity {
  name: string;
  group: string | null;
}

export interface Signup extends Entity {
  email: string;
  code: string;
  proven: boolean;
  account_name: string;
  first_name: string;
  last_name: string;
  user: string | null;
}

export interface Invitation extends Entity {
  email: string;
  account: string;
  invited_by: string;
  role: string;
  type: string;
  member: string | null;
  signup: JsonObject;
}

export interface PasswordReset extends Entity {
  user: string;
}

export interface PasswordSkips extends Entity {
  used: number;
  skipped_on: string | null;
}

export interface SingleSignOn extends Entity {
  domain: string;
  email: string;
  organizationId: string;
  mobile_client_id: string;
  name: string;
}
