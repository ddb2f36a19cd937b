import type { ReactElement } from 'react';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import type { TagModel } from '@/model/records/TagModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';

/** What every cell takes. A cell reads what it needs; all of it may be left out. */
export interface FieldCellProps {
  slug?: string;
  recordId?: string;
  /** As the platform sent it, so of any shape: a field may have had another type before. */
  fieldValue?: unknown;
  params?: FieldParamsModel;
  /** The status pill can be pressed. Cells never change a value themselves. */
  editable?: boolean;
  /** Stands in for an empty value. */
  EmptyViewComponent?: ReactElement | null;
  /** Follows the value. */
  GroupViewComponent?: ReactElement | null;
  /** The cell stands in the record form. */
  isEditing?: boolean;
  isError?: boolean;
  errorText?: string;
  /** The wide status bar of the record form. */
  isLarge?: boolean;
  enabled?: boolean;
  /** Keeps a space after the value. */
  hasMargin?: boolean;
  /** A number in place of symbols, a bar or a slider. */
  displayAsNumber?: boolean;
  /** Gives the record-title cell its text when there is no value. */
  record?: Partial<RecordModel>;
  /** The application whose structure tells which status completes a due date, when it is not the current one. */
  application?: ApplicationModel;
  /** The tags of another solution, whose records a lookup shows. */
  tagsBySolutionID?: readonly Pick<TagModel, 'id' | 'label'>[];
  /** 0 for as many as the text needs. */
  numberOfLines?: number;
  /** The marker before an address. */
  showIcon?: boolean;
  /** The text that previews show in place of "5 days ago". */
  previewDays?: string;
}
