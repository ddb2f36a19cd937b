import { renewMembers } from './getAllMembers';
import { renewTeams } from './loadTeams';

/**
 * Call this when a profile or a list that offers people comes on the screen: who has joined or left, what members say of
 * themselves, and new teams are not pushed.
 */
export function renewPeople(): void {
  renewMembers();
  renewTeams();
}
