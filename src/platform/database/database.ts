import { documentFile } from './documentFile';
import { ObjectDatabase, type Migration } from './ObjectDatabase';

export const migrations: readonly Migration[] = [
  {
    toVersion: 4,
    migrate: ({ userProfile = [], ...tables }) => ({
      ...tables,
      userProfile: userProfile.map((profile) => ({ timezone: null, ...profile })),
    }),
  },
];

/** What the app keeps on the device about the signed-in user. Signing out empties it. */
export const database = new ObjectDatabase(documentFile, migrations);
