import type { ReactElement } from 'react';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import type { TagModel } from '@/model/records/TagModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';

/** The props of all cells. Each cell reads what it needs; all props are optional. */
export interface FieldCellProps {
  slug?: string;
  recordId?: string;
  /** As received from the platform, so of any type: the field may have been converted from another type. */
  fieldValue?: unknown;
  params?: FieldParamsModel;
  /** Makes the status pill pressable. Cells never change a value themselves. */
  editable?: boolean;
  /** Replaces an empty value. */
  EmptyViewComponent?: ReactElement | null;
  /** Rendered after the value. */
  GroupViewComponent?: ReactElement | null;
  /** The cell is part of the record form. */
  isEditing?: boolean;
  isError?: boolean;
  errorText?: string;
  /** The wide status bar of the record form. */
  isLarge?: boolean;
  enabled?: boolean;
  /** Adds a margin after the value. */
  hasMargin?: boolean;
  /** Shows a number instead of symbols, a bar or a slider. */
  displayAsNumber?: boolean;
  /** The record whose fallback title the record-title cell shows when the value is empty. */
  record?: Partial<RecordModel>;
  /**
   * The application whose fields determine which status completes a due date; defaults to the current one.
   */
  application?: ApplicationModel;
  /** The tags of another solution, for lookups of its records. */
  tagsBySolutionID?: readonly Pick<TagModel, 'id' | 'label'>[];
  /** 0 for unlimited. */
  numberOfLines?: number;
  /** The pin icon before an address. */
  showIcon?: boolean;
  /** The text that previews show instead of "5 days ago". */
  previewDays?: string;
}
