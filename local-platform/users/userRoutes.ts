import { newId } from '../data/ids.ts';
import type { JsonObject, Member, User } from '../data/types.ts';
import { setPassword } from '../login/loginRoutes.ts';
import { checkNewPassword, isPassword } from '../login/passwords.ts';
import { endSession } from '../login/sessions.ts';
import { fullName } from '../members/addMember.ts';
import { updateRecord } from '../records/changeRecords.ts';
import { fieldNamed } from '../records/values.ts';
import { HttpError, invalid, notFound } from '../server/HttpError.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import type { Router } from '../server/Router.ts';
import { storedWords } from './ownWords.ts';
import { preferences } from './preferences.ts';
import { presentUser } from './presentUser.ts';
import { profileOptions } from './profileOptions.ts';

const ownKeys = ['first_name', 'last_name', 'language', 'locale', 'timezone', 'theme', 'default_account'];
/** The parts of the personal profile that are visible in a workspace. */
const sharedKeys = [
  'job_title',
  'company_name',
  'department',
  'about_me',
  'language',
  'locale',
  'timezone',
  'cover_template',
];
const dayKeys = ['dob', 'work_anniversary'];
/** Single values of the profile that members have as lists. */
const listKeys = ['profile_image', 'biography', 'linkedin', 'twitter', 'facebook', 'instagram'];

export function addUserRoutes(router: Router) {
  router.get('users/check_auth/', (request) => {
    if (request.header('authorization') && !request.token) {
      throw new HttpError(401, { detail: 'The session has expired.' });
    }
    const user = request.signedInUser;
    const account = request.data.accounts.get(request.header('account-id') ?? user?.default_account);
    return {
      authenticated: user !== undefined,
      user: user ? request.project(presentUser(request.data, user, account)) : null,
    };
  });

  router.get('users/me/', (request) => presentUser(request.data, request.user, request.account));

  router.patch('users/me/', (request) => {
    const { data, user, values } = request;
    const own = Object.fromEntries(ownKeys.filter((key) => key in values).map((key) => [key, values[key]]));
    const { title, ...others } = values;
    const profile = Object.fromEntries(Object.entries(others).filter(([key]) => !ownKeys.includes(key)));
    // Members have their name as the title.
    if (title !== undefined) profile.job_title = title;
    const changed = data.users.update(user.id, {
      ...own,
      profile: { ...user.profile, ...profile },
    } as Partial<User>);
    shareProfile(request, changed, { ...own, ...profile });
    return presentUser(data, changed, request.account);
  });

  router.get('user_phones/', (request) => request.user.phones);

  router.put('user_phones/bulk_update/', (request) => {
    if (!Array.isArray(request.body)) invalid('A list is expected.');
    const phones = (request.body as JsonObject[]).map((phone) => ({ ...phone, id: phone.id ?? newId() }));
    const changed = request.data.users.update(request.user.id, { phones });
    shareProfile(request, changed, { phone: phones });
    return changed.phones;
  });

  router.get('user-preferences/preferences/', (request) =>
    preferences(request.header('accept-language') ?? 'en'),
  );

  router.get(
    'modelfieldoptions/options/',
    (request) => profileOptions[request.query.get('field_name') ?? ''] ?? [],
  );

  router.post('auth/set_new_password/', (request) => {
    setPassword(request, request.user, newPasswordOf(request));
  });

  router.post('auth/change_password/', (request) => {
    if (!isPassword(request.values.old_password, request.user.password_hash)) {
      invalid({ old_password: ['invalidPassword'] });
    }
    setPassword(request, request.user, newPasswordOf(request));
  });

  router.post('auth/reset_password/', (request) => {
    const reset = request.data.passwordResets.get(request.text('code'));
    const user = request.data.users.get(reset?.user);
    if (!user || user.email !== request.text('email').toLowerCase()) invalid({ code: ['invalidCode'] });
    setPassword(request, user, newPasswordOf(request));
  });

  router.get('active_session/', (request) => {
    const sessions = request.data.sessions.filter((session) => session.user === request.user.id);
    return sessions.map((session) => {
      const { client_id: _, user: __, ...shown } = session;
      return { ...shown, is_current: session.id === request.token?.session };
    });
  });

  router.put('active_session/:session/terminate/', (request) => {
    const session = request.data.sessions.get(request.params.session);
    if (session?.user !== request.user.id) notFound();
    endSession(request, session.id);
    return {};
  });

  router.get('user_log/', ({ data, user, query }) => {
    const from = Date.parse(query.get('start_date') ?? '') || 0;
    const to = Date.parse(query.get('end_date') ?? '') || Date.now();
    return data.signIns
      .filter(({ user: owner, datetime }) => {
        const time = Date.parse(datetime);
        return owner === user.id && time >= from && time <= to;
      })
      .map(({ datetime, ended_on, parameters }) => {
        const end = ended_on ? Date.parse(ended_on) : Date.now();
        return { datetime, duration: Math.round((end - Date.parse(datetime)) / 1000), parameters };
      });
  });
}

function newPasswordOf({ values }: PlatformRequest) {
  const password = checkNewPassword(values.new_password);
  if (password !== values.confirm_password) invalid({ confirm_password: ['The passwords differ.'] });
  return password;
}

/** Copies the profile to the user's member in the current workspace. */
function shareProfile(request: PlatformRequest, user: User, values: JsonObject) {
  const { data, account, actor } = request;
  const application = data.applications.get(account.members_application);
  const member = data.records.get(request.member.id) as Member | undefined;
  if (!application || !member) return;
  const shared = Object.fromEntries(
    sharedKeys.filter((key) => key in values).map((key) => [key, values[key]]),
  );
  if ('phone' in values) shared.phone = values.phone;
  for (const key of Object.keys(profileOptions).filter((name) => name in values)) {
    shared[key] = storedWords(actor, key, values[key]);
  }
  for (const key of dayKeys.filter((name) => name in values)) {
    const day = values[key] ? `${String(values[key]).slice(0, 10)}T00:00:00Z` : null;
    shared[key] = { date: day, include_time: false };
  }
  for (const key of listKeys.filter((name) => name in values)) shared[key] = values[key] ? [values[key]] : [];
  if (Object.keys(values).some((key) => key.startsWith('location_'))) {
    shared.office_location = officeOf(user, member.office_location);
  }
  const name = fullName(user.first_name, user.last_name);
  if ('availability_status' in values) shared.availability_status = values.availability_status;
  const changes = { ...shared, full_name: { ...member.full_name, ...name }, title: name.sys_root };
  updateRecord(actor, application, member, changes);
  const others = Object.entries(shared).filter(([key]) => !fieldNamed(application, key));
  data.records.update(member.id, Object.fromEntries(others));
}

function officeOf({ profile }: User, before: unknown) {
  const parts = Object.fromEntries(Object.entries(profile).filter(([key]) => key.startsWith('location_')));
  const point = profile.location_point as { coordinates?: number[] } | null | undefined;
  const [location_longitude = null, location_latitude = null] = point?.coordinates ?? [];
  return { ...(before as object), ...parts, location_latitude, location_longitude };
}
