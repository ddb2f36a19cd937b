import type { Account } from '../data/types.ts';
import { membersOf, memberOf } from '../members/memberOf.ts';
import { notFound } from '../server/HttpError.ts';
import type { PlatformRequest } from '../server/PlatformRequest.ts';
import type { Router } from '../server/Router.ts';

export function addAccountRoutes(router: Router) {
  router.get('accounts/', (request) => {
    const { data, user } = request;
    const own = data.accounts.filter(
      (account) => !account.is_template && memberOf(data, account, user) !== undefined,
    );
    return own.map((account) => request.project(presentAccount(request, account)));
  });

  router.get('accounts/:slug/', (request) => {
    const { data, user } = request;
    const account = data.accounts.get(request.params.slug);
    if (!account || !(account.is_template || memberOf(data, account, user))) notFound();
    return request.project(presentAccount(request, account));
  });
}

function presentAccount(request: PlatformRequest, account: Account) {
  const { slug, name, owner, imageURL, filestack_api_key } = account;
  const websocket_url = `${request.origin.replace(/^http/, 'ws')}/socket`;
  return {
    slug,
    name,
    owner,
    // Without a logo the key is missing, not null.
    ...(imageURL && { imageURL: new URL(imageURL, request.origin).href }),
    members_count: membersOf(request.data, account).length,
    settings: { websocket_url, filestack_api_key },
  };
}
