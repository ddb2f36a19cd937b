import { EmptyTitle } from '@/cells/parts/EmptyTitle';
import { useTranslation } from '@/i18n/useTranslation';
import { FieldType } from '@/model/fields/FieldType';

/** The types whose group titles are texts instead of cells. */
export const customTitles = [
  FieldType.duedatefield,
  FieldType.signaturefield,
  FieldType.checklistfield,
] as const;
export type CustomTitleType = (typeof customTitles)[number];

export function hasCustomTitle(type: FieldType): type is CustomTitleType {
  return (customTitles as readonly FieldType[]).includes(type);
}

interface TitleProps {
  /** The group key. */
  title: string;
}

const dueDateTitles: Record<string, string> = {
  '(Empty)': 'field-types.due-date.empty',
  Complete: 'field-types.due-date.complete',
  'In progress': 'field-types.due-date.in-progress',
  Overdue: 'field-types.due-date.overdue',
};

const signatureTitles: Record<string, string> = {
  Signed: 'field-types.signature.signed',
  Unsigned: 'field-types.signature.unsigned',
};

function DueDateTitle({ title }: TitleProps) {
  const { t } = useTranslation();
  const key = dueDateTitles[title];
  return <EmptyTitle title={key && t(key)} />;
}

function SignatureTitle({ title }: TitleProps) {
  const { t } = useTranslation();
  const key = signatureTitles[title];
  return <EmptyTitle title={key && t(key)} />;
}

function CheckListGridTitle({ title }: TitleProps) {
  const { t } = useTranslation();
  return <EmptyTitle title={title || `(${t('common.empty')})`} />;
}

const titles = {
  [FieldType.duedatefield]: DueDateTitle,
  [FieldType.signaturefield]: SignatureTitle,
  [FieldType.checklistfield]: CheckListGridTitle,
} satisfies Record<CustomTitleType, unknown>;

export function CustomGridTitle({ fieldType, title }: TitleProps & { fieldType: CustomTitleType }) {
  const Title = titles[fieldType];
  return <Title title={title} />;
}
