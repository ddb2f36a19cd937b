/*
 * Renders two sample tags with translated labels, used as a preview in the tag settings.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { Tag } from '@/ui/choices/Tag';

export function SampleTags() {
  const { t } = useTranslation();
  return ['tag-one', 'tag-two'].map((name) => (
    <Tag key={name} size="m" label={t(`field-types.tag.settings.${name}`)} />
  ));
}
