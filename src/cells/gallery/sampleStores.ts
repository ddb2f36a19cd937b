/*
 * Builds a set of stores with a few made-up members, records, tags and one application, for the
 * gallery to draw from. A shared application id ties the pieces together.
 */
import type { MemberModel } from '@/model/people/MemberModel';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { ApplicationListStore } from '@/stores/ApplicationListStore';
import { FieldsRegistryStore } from '@/stores/FieldsRegistryStore';
import { MemberStore } from '@/stores/MemberStore';
import { RecordStore } from '@/stores/RecordStore';
import { SolutionRecordsStore } from '@/stores/SolutionRecordsStore';
import { stores, type Stores } from '@/stores/stores';
import { TagsStore } from '@/stores/TagsStore';

/**
 * The records, the related records, the application and the context in SampleWorkspace all use
 * this id; they have to agree for lookups to succeed.
 */
export const applicationId = 'projects';

/**
 * The entries cover different cases: ordinary names, a long last name, and a member with an email
 * but no name.
 */
const members: MemberModel[] = [
  { id: 'ada', fullName: { first_name: 'Ada', last_name: 'Lovelace' } },
  { id: 'grace', fullName: { first_name: 'Grace', last_name: 'Hopper' } },
  { id: 'kay', fullName: { first_name: 'Katherine', last_name: 'Johnson-Goble of Hampton' } },
  { id: 'invited', email: ['margaret.hamilton@example.com'] },
];

/** The app's stores, some of them replaced by a small workspace for the samples. */
export function makeSampleStores(): Stores {
  const memberStore = new MemberStore();
  memberStore.setMembers(members);
  memberStore.setCurrentMemberId('ada');

  // The clients get the ids client0 to client2, and are stored under the projects application
  // although they belong to "clients".
  const recordStore = new RecordStore();
  const clients = ['Pinegrove Clinics', 'Olive & Thyme', 'Brightwater Credit Union of Seattle'];
  recordStore.setRelatedRecords(
    applicationId,
    clients.map((title, index) => ({ id: `client${index}`, application_id: 'clients', title })),
  );

  // Two records, with 3 and 9 total votes, give vote cells more than one total to work with.
  const solutionRecordsStore = new SolutionRecordsStore();
  solutionRecordsStore.setRecords(
    applicationId,
    [3, 9].map((total_votes, index) => ({
      id: `record${index}`,
      application_id: applicationId,
      votefield: { total_votes, votes: [] },
    })),
  );

  const applicationListStore = new ApplicationListStore();
  applicationListStore.upsertApplication({ ...defaultApplication, id: applicationId });

  const tagsStore = new TagsStore();
  const tags = ['Website', 'Branding', 'Research for the autumn campaign'];
  tagsStore.setTags(tags.map((label, index) => ({ id: `tag${index}`, label, solution: '', records: [] })));

  const fieldsRegistryStore = new FieldsRegistryStore();
  fieldsRegistryStore.setFieldsRegistry({ currencyfield: { currencies: [{ code: 'EUR', sign: '€' }] } });

  // The app's stores are spread first so that the sample ones replace them. Those not replaced are
  // the app's own instances, so changing them from a sample would change the app.
  return {
    ...stores,
    memberStore,
    recordStore,
    solutionRecordsStore,
    applicationListStore,
    tagsStore,
    fieldsRegistryStore,
  };
}
