/*
 * Checks a team name against the `name` field of the teams application.
 */
import { MemberService } from './MemberService';

export function isUniqueTeamName(name: string, teamsApplicationId: string): Promise<boolean> {
  return MemberService.isUniqueTeamName(
    { field_slug: 'name', record_id: null, value: name },
    teamsApplicationId,
  );
}
