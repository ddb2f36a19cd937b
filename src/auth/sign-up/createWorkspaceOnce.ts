import { AccountService } from '@/api/AccountService';
import { sendOnce } from '@/api/sendOnce';
import { RegistrationService } from '../services/RegistrationService';

interface Workspace {
  name: string;
  slug: string;
}

/** The workspace that was created, until it has been entered: meanwhile, nobody wants another one of its name. */
let created: Workspace | undefined;

export function forgetCreatedWorkspace(): void {
  created = undefined;
}

/**
 * Creates a workspace, unless that has happened: in an attempt that could not enter it, or elsewhere.
 *
 * @param hasWorkspace whether the person wants another one. All others enter what they have got meanwhile
 */
export async function createWorkspaceOnce(
  name: string,
  areasOfInterest: string[],
  hasWorkspace: boolean,
): Promise<{ slug: string }> {
  if (created?.name === name) return created;
  const [own] = hasWorkspace ? [] : await AccountService.getAccounts();
  if (own) return own;
  const { slug } = await sendOnce(
    'new workspace',
    {
      getBefore: async () => new Set((await AccountService.getAccounts()).map((account) => account.slug)),
      send: () => RegistrationService.createAccount({ areas_of_interest: areasOfInterest, name }),
      findDone: async (sent, slugs, alerts) =>
        (await AccountService.getAccounts(alerts)).find(
          (account) => !slugs.has(account.slug) && account.name === sent.name,
        ),
      isOnly: true,
    },
    { name },
  );
  created = { name, slug };
  return created;
}
