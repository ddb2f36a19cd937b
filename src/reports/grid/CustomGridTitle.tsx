import { EmptyTitle } from '@/cells/parts/EmptyTitle';
import { useTranslation } from '@/i18n/useTranslation';

interface Props {
  /** The group key. */
  title: string;
  /** The translation keys of the type's groups. */
  titles: Readonly<Record<string, string>>;
}

/** The title of a group whose type shows a text instead of a cell. */
export function CustomGridTitle({ title, titles }: Props) {
  const { t } = useTranslation();
  const key = titles[title];
  return <EmptyTitle title={key ? t(key) : title} />;
}
