import type { PlatformRequest } from '../server/PlatformRequest.ts';
import { emptyProfile } from '../users/presentUser.ts';
import { applicationOf } from './requestedEntities.ts';
import type { rules } from './rules.ts';

type ChangingRoute = Exclude<keyof typeof rules, `GET ${string}` | `DELETE ${string}`>;
type Keys = readonly string[] | ((request: PlatformRequest) => readonly string[]);

/** The values of a record are those of the fields that its table has. */
const recordKeys: Keys = (request) => [
  ...applicationOf(request).structure.map(({ slug }) => slug),
  'ranking_params',
];
const solution = ['name', 'description', 'logo_color', 'logo_icon', 'hidden', 'permissions'];
const field = ['slug', 'label', 'field_type', 'icon', 'params'];
const report = [
  'label',
  'description',
  'view_mode',
  'state',
  'kanban_state',
  'map_state',
  'dashboard',
  'parent_folder',
  'is_locked',
];
const task = ['title', 'assigned_to', 'due_date', 'priority', 'status', 'solution', 'field_str_value'];
const favorite = ['model', 'object_id', 'order'];
const password = ['new_password', 'confirm_password'];

/**
 * The keys that a request may have in its body, or in each item of a list. `checked` removes all others, so that a handler
 * can store what it is given: nobody changes an owner or a workspace by naming it.
 */
export const bodyKeys: { [Route in ChangingRoute]: Keys } = {
  'PATCH users/me/': [
    ...Object.keys(emptyProfile),
    'first_name',
    'last_name',
    'title',
    'language',
    'locale',
    'timezone',
    'theme',
    'default_account',
  ],
  'PUT user_phones/bulk_update/': [
    'id',
    'phone_country',
    'phone_number',
    'phone_extension',
    'phone_type',
    'sys_root',
    'sys_title',
  ],
  'POST auth/set_new_password/': password,
  'POST auth/change_password/': [...password, 'old_password'],
  'POST auth/reset_password/': [...password, 'email', 'code'],
  'PUT active_session/:session/terminate/': [],

  'PATCH members/:member/': ['availability_status', 'status'],
  'POST invite/check/': ['emails'],
  'POST invite/': ['emails', 'role', 'type', 'captcha_token'],

  'POST solutions/': ['name', 'logo_color', 'logo_icon'],
  'PUT solutions/:solution/': solution,
  'PATCH solutions/:solution/': solution,
  'POST solutions/:solution/duplicate/': ['name', 'duplicate_records', 'duplicate_comments'],
  'POST solutions/:solution/mark_as_deleted/': [],
  'PUT solutions/:solution/permissions/': ['level', 'members', 'teams', 'owners'],
  'POST recently-accessed/mark_as_viewed/': ['object_id', 'object_type', 'solution_id'],

  'POST applications/': ['solution', 'name'],
  'POST applications/sort/': ['application', 'next_sibling'],
  'PATCH applications/:application/': ['name', 'icon', 'hidden', 'structure_layout', 'settings'],
  'POST applications/:application/duplicate/': ['name', 'duplicate_records'],
  'POST applications/:application/move/': ['solution'],

  'POST applications/:application/available-fields-limits/': [],
  'POST applications/:application/sub-items-fields-limits/': ['field_slug'],
  'POST applications/:application/add_field_at/': ['field', 'field_position'],
  'PUT applications/:application/change_field/': field,
  'POST applications/:application/duplicate_field/': ['field_slug', 'label', 'with_data'],
  'POST applications/:application/delete_field/': ['slug'],

  'POST applications/:application/records-for-report/': [
    'report',
    'filter',
    'fields',
    'limit',
    'disable_sort',
  ],
  'POST applications/:application/records-for-report-switch/': ['filter_to', 'limit_to', 'with_empty_values'],
  'POST applications/:application/records/list/': ['filter'],
  'POST applications/:application/records/template/': recordKeys,
  'POST applications/:application/records/check_uniqueness/': ['field_slug', 'record_id', 'value'],
  'POST applications/:application/records/': recordKeys,
  'PATCH applications/:application/records/:record/': recordKeys,
  'POST applications/:application/records/:record/follow/': [],
  'POST applications/:application/records/:record/unfollow/': [],
  'POST bulk-records/': ['record'],
  'POST deleted-records/': ['application_id'],

  'POST reports/': [...report, 'application', 'is_private', 'private_member'],
  'POST reports/order/': ['order'],
  'POST reports/set_default/': ['id'],
  'PATCH reports/:report/': report,
  'POST reports/:report/visibility/': ['public'],
  'POST folders/': ['application', 'label'],

  'PATCH dashboard/widgets/:widget/': [
    'widget_type',
    'name',
    'params',
    'tab',
    'position_x',
    'position_y',
    'width',
    'height',
    'show_name',
    'show_description',
    'description_doc',
  ],
  'POST dashboard/get-widget-value/': ['widget_type', 'widget_params'],
  'POST dashboard/duplicate-widgets/': ['old_report', 'new_report', 'tabs_ids_mapping'],

  'POST favorites/user-favorites/add/': favorite,
  'POST favorites/user-favorites/remove/': favorite,
  'POST favorites/user-favorites/pin/': favorite,
  'POST favorites/user-favorites/unpin/': favorite,

  'POST notifications/bulk_read/': ['id'],
  'POST notifications/bulk_unread/': ['id'],
  'POST notifications/bulk_delete/': ['id'],

  'POST comments/': ['record', 'message', 'assigned_to', 'parent_comment'],
  'PATCH comments/:comment/': ['message', 'assigned_to'],
  'POST comments/:comment/resolve/': ['resolve'],
  'POST comments/:comment/reactions/': ['emoji'],

  'PATCH my-work/settings/:type/': ['group_by', 'sort'],
  'POST my-work/task/': task,
  'PATCH my-work/task/:task/': task,

  'POST solutiontemplates/:template/install/': [],
  'POST shared-files/bulk_create/': ['handle', 'metadata', 'transform_options'],
  // The body is the document itself.
  'POST editor/serialize/': ['type', 'attrs', 'content'],
};
