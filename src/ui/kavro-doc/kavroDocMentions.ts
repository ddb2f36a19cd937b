import { filterSolutionTeams, getMentionMembers as getPermittedMembers } from '@/stores/memberPermissions';
import { getProfileImageURL } from '@/utils/fileAddresses';
import { getInitials } from '@/utils/text';

export interface KavroDocMention {
  id: string;
  title: string;
  application: { id: string; name: string; slug: string };
  image?: string;
  initials: string;
}

const PICTURE_SIZE = 50;
const memberApplication = { id: 'members-123', name: 'Members', slug: 'members' };
const teamApplication = { ...memberApplication, id: 'teams-123' };

/** The members who can be mentioned in the record's documents, in the format of the document page. */
export function getKavroDocMentionMembers(
  options: Parameters<typeof getPermittedMembers>[0],
): KavroDocMention[] {
  return getPermittedMembers(options).map(({ id, fullName, profileImage }) => {
    const { first_name: firstName = '', last_name: lastName = '' } = fullName ?? {};
    return {
      id,
      title: `${firstName} ${lastName}`,
      application: memberApplication,
      image: getProfileImageURL(profileImage?.[0], PICTURE_SIZE, PICTURE_SIZE, true),
      initials: getInitials(firstName, lastName),
    };
  });
}

export function getKavroDocMentionTeams(
  options: Parameters<typeof filterSolutionTeams>[0],
): KavroDocMention[] {
  return filterSolutionTeams(options).map(({ id, name = '' }) => ({
    id,
    title: name,
    application: teamApplication,
    initials: getInitials(name),
  }));
}
