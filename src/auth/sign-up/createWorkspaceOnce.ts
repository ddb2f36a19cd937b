import { AccountService } from '@/api/AccountService';
import { sendOnce } from '@/api/sendOnce';
import { ofWorkspace } from '@/utils/ofWorkspace';
import { RegistrationService } from '../services/RegistrationService';

/** The workspaces that were created, by name, until one is entered: meanwhile, nobody wants another one of that name. */
const created = ofWorkspace(new Map<string, { slug: string }>());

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
  const held = created.get(name);
  if (held) return held;
  const [own] = hasWorkspace ? [] : await AccountService.getAccounts();
  if (own) return own;
  const workspace = await sendOnce(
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
  created.set(name, workspace);
  return workspace;
}
