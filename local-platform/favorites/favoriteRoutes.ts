import { stampTime } from '../data/times.ts';
import type { FavoriteGroup } from '../data/types.ts';
import { presentRecord } from '../records/computedValues.ts';
import { invalid } from '../server/HttpError.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import type { Router } from '../server/Router.ts';

const models = ['solution', 'report', 'record', 'page'];

export function addFavoriteRoutes(router: Router) {
  // Include empty groups: the app ignores live updates for a type that was missing here.
  router.get('favorites/user-favorites/', (request) =>
    models.map((model) => present(groupOf(request, model))),
  );

  router.get('favorites/entities/', (request) => {
    const { access, data } = request;
    const ids = (model: string) => groupOf(request, model).favorites.map((item) => item.object_id);
    const records = ids('record')
      .flatMap((id) => data.records.get(id) ?? [])
      .filter((item) => access.seesRecord(item));
    const reports = ids('report')
      .flatMap((id) => data.reports.get(id) ?? [])
      .filter((item) => access.seesReport(item));
    const solutions = ids('solution')
      .flatMap((id) => data.solutions.get(id) ?? [])
      .filter((item) => access.seesSolution(item));
    const tables = new Set([
      ...records.map((item) => item.application_id),
      ...reports.map((item) => item.application),
    ]);
    return {
      application_list: [...tables].flatMap((id) => data.applications.get(id) ?? []),
      page_list: [],
      record_list: records.filter((item) => !item.deleted_date.date).map((item) => presentRecord(data, item)),
      report_list: reports,
      solution_list: solutions.filter((item) => !item.delete_date),
    };
  });

  router.post('favorites/user-favorites/add/', (request) => {
    const { object_id, order } = request.values as { object_id: string; order?: number };
    change(request, (favorites) => {
      const others = favorites.filter((item) => item.object_id !== object_id);
      return [...others, { object_id, pinned_on: null, order: order ?? others.length }];
    });
  });

  router.post('favorites/user-favorites/remove/', (request) => {
    change(request, (favorites) => favorites.filter((item) => item.object_id !== request.values.object_id));
  });

  router.post('favorites/user-favorites/pin/', (request) => pin(request, stampTime()));
  router.post('favorites/user-favorites/unpin/', (request) => pin(request, null));
}

function pin(request: PlatformRequest, pinned_on: string | null) {
  const { object_id } = request.values;
  return change(request, (favorites) =>
    favorites.map((item) => (item.object_id === object_id ? { ...item, pinned_on } : item)),
  );
}

type Favorites = FavoriteGroup['favorites'];

function change(request: PlatformRequest, next: (favorites: Favorites) => Favorites) {
  const model = request.text('model');
  if (!models.includes(model) || !request.text('object_id'))
    invalid({ model: ['Unknown kind of favourite.'] });
  const group = groupOf(request, model);
  const changed = present(request.data.favorites.put({ ...group, favorites: next(group.favorites) }));
  request.live.publish({
    account: request.account.id,
    channels: [`favorites-${request.user.slug}`],
    action: 'entity_changed',
    data: { type: 'favorites', update: changed },
  });
  return changed;
}

function groupOf({ data, account, user }: PlatformRequest, model: string): FavoriteGroup {
  const id = `${account.id}-${user.id}-${model}`;
  return data.favorites.get(id) ?? { id, account: account.id, user: user.id, model, favorites: [] };
}

function present({ id, model, favorites }: FavoriteGroup) {
  return { id, model, favorites };
}
