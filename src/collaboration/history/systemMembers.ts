/** The platform attributes changes by automations and forms to two members with these names. */
export const KAVRO_PLENX_AUTOMATION_MEMBER_SYS_ROOT = 'KavroPlenx Automation';
export const KAVRO_PLENX_FORM_MEMBER_SYS_ROOT = 'KavroPlenx Form';

const AUTOMATION_ACTION_SYS_ROOTS = [
  KAVRO_PLENX_AUTOMATION_MEMBER_SYS_ROOT,
  KAVRO_PLENX_FORM_MEMBER_SYS_ROOT,
];

/** Whether a member, given by the full name, stands for an automation or a form. */
export function isAutomationAction(name: string | undefined): boolean {
  return name !== undefined && AUTOMATION_ACTION_SYS_ROOTS.includes(name);
}
