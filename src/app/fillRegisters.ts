import { FieldsAction } from '@/field-settings/column-menu/FieldsAction';
import { FieldTypeModal } from '@/field-settings/type-picker/FieldTypeModal';
import { SolutionFind } from '@/reports/header/SolutionFind';
import { SolutionHeader } from '@/reports/header/SolutionHeader';
import { SolutionReportView } from '@/reports/view/SolutionReportView';
import { SolutionContent } from '@/solutions/screen/SolutionContent';
import * as fieldParts from '@/ui/registers/fieldParts';
import * as solutionParts from '@/ui/registers/solutionParts';

/** Registers components of one feature for use in others. */
export function fillRegisters(): void {
  fieldParts.FieldTypeModal.fill(FieldTypeModal);
  solutionParts.FieldTypeModalBlurred.fill(FieldTypeModal);
  solutionParts.FieldsAction.fill(FieldsAction);
  solutionParts.SolutionFind.fill(SolutionFind);
  solutionParts.ReportHeader.fill(SolutionHeader);
  solutionParts.SolutionReportView.fill(SolutionReportView);
  solutionParts.SolutionContent.fill(SolutionContent);
}
