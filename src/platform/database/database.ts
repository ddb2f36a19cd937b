import { keepUnwritten } from '../keepUnwritten';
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

/** The signed-in user's data on the device. Signing out clears it. */
export const database = new ObjectDatabase(keepUnwritten(documentFile), migrations);
