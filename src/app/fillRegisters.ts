/*
 * Hands components of the feature folders over to the registers in `@/ui/registers`, so that one
 * feature can show a part of another without importing it. `workspaceScreens` calls the function
 * while its chunk is evaluated, which fills these registers before a screen of that chunk renders.
 * The two tabs that may open earlier are filled in `startUp` instead.
 */
import { FieldsAction } from '@/field-settings/column-menu/FieldsAction';
import { FieldTypeModal } from '@/field-settings/type-picker/FieldTypeModal';
import { MemberDirectoryNavigator } from '@/people/directory/MemberDirectoryNavigator';
import { InviteMember } from '@/people/invite/InviteMember';
import { UserProfilePreview } from '@/people/preview/UserProfilePreview';
import { SolutionFind } from '@/reports/header/SolutionFind';
import { SolutionHeader } from '@/reports/header/SolutionHeader';
import { SolutionReportView } from '@/reports/view/SolutionReportView';
import { SolutionContent } from '@/solutions/screen/SolutionContent';
import * as fieldParts from '@/ui/registers/fieldParts';
import * as peopleParts from '@/ui/registers/peopleParts';
import * as solutionParts from '@/ui/registers/solutionParts';
import * as workspaceParts from '@/ui/registers/workspaceParts';

/** Registers components of one feature for use in others. */
export function fillRegisters(): void {
  fieldParts.FieldTypeModal.fill(FieldTypeModal);
  peopleParts.UserProfilePreview.fill(UserProfilePreview);
  // The same component as in `fieldParts`, under a second name: a change to `FieldTypeModal`
  // reaches the users of both registers.
  solutionParts.FieldTypeModalBlurred.fill(FieldTypeModal);
  solutionParts.FieldsAction.fill(FieldsAction);
  solutionParts.SolutionFind.fill(SolutionFind);
  solutionParts.ReportHeader.fill(SolutionHeader);
  solutionParts.SolutionReportView.fill(SolutionReportView);
  solutionParts.SolutionContent.fill(SolutionContent);
  workspaceParts.InviteMember.fill(InviteMember);
  workspaceParts.MemberDirectoryNavigator.fill(MemberDirectoryNavigator);
}
