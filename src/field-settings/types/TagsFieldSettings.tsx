/*
 * Edits the tags that a field offers from the start, whether they are private or public, and
 * whether the field is required. The tags are one list in the form, and each change writes a new
 * list. Rows are built for long lists: they are memoized, get plain strings and a ref instead of
 * tag objects, and are mounted a part at a time. An added tag starts empty and focused, and is
 * removed again if it is left that way.
 */
import { observer } from 'mobx-react-lite';
import { memo, type RefObject } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { titleCase } from '@/i18n/writing';
import { hasLabel } from '@/model/fields/newChoice';
import { randomUUID } from '@/platform/randomUUID';
import { AddItemButton } from '@/ui/buttons/AddItemButton';
import { keepFocus } from '@/ui/buttons/keepFocus';
import { Touchable } from '@/ui/buttons/Touchable';
import { useCountGrowingOverTime } from '@/ui/hooks/useCountGrowingOverTime';
import { TagInput } from '@/ui/inputs/TagInput';
import { RoundBox } from '@/ui/lists/RoundBox';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont, SmallFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { useLatest } from '@/utils/useLatest';
import { DisplayFormatBox } from '../controls/DisplayFormatBox';
import { RequiredSetting } from '../controls/RequiredSetting';
import { SettingsWrapper } from '../controls/SettingsWrapper';
import { Label } from '../controls/SettingTexts';
import { useSetting } from '../controls/useSetting';
import { SampleTags } from './SampleTags';

/**
 * Prefix of the translation keys for the tags and for the two kinds.
 */
const TEXTS = 'field-types.tag';
const MAX_LENGTH = 25;
/** More than a screen shows. */
const FIRST_TAGS = 30;

const useStyles = makeStyles(({ colors }) => ({
  add: { marginTop: 8, marginBottom: 24 },
  disabled: { opacity: 0.5 },
  kinds: { gap: 12, marginBottom: 30 },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  hint: { marginLeft: 28, color: colors.texts.mediumGray },
}));

export const TagsFieldSettings = observer(function TagsFieldSettings() {
  const { t } = useTranslation();
  return (
    <SettingsWrapper>
      <DisplayFormatBox style={{ justifyContent: 'center', gap: 8 }}>
        <SampleTags />
      </DisplayFormatBox>
      <AddNewTags />
      {/* A tag that is left empty goes, and all below it moves up. */}
      <View {...keepFocus}>
        <Label mb={12}>{t(`${TEXTS}.settings.private-public`)}</Label>
        <TagKind />
        <RequiredSetting />
      </View>
    </SettingsWrapper>
  );
});

/**
 * Both actions take an id, because a row knows the value of its tag but not the tag itself.
 */
interface TagActions {
  rename: (id: string, label: string) => void;
  remove: (id: string) => void;
}

/** The parts of a tag, not the tag itself: the form copies all tags with each change, which would re-render every row. */
type TagRowProps = {
  /**
   * The value of the tag. It stays the same while the label is edited, so it also serves as the
   * React key.
   */
  id: string;
  label: string;
  error?: string;
  /** A ref, so that typing in one row does not re-render the others: fields collect hundreds of tags. */
  actions: RefObject<TagActions>;
};

/**
 * memo compares the props one by one. The strings are equal for an untouched tag and the ref is
 * the same object, so typing in one row leaves the others alone. Passing the tag or an inline
 * handler would break this.
 */
const TagRow = memo(function TagRow({ id, label, error, actions }: TagRowProps) {
  return (
    <TagInput
      autoFocus={!label}
      maxLength={MAX_LENGTH}
      value={label}
      errorText={error}
      onChangeText={(typed) => actions.current.rename(id, typed)}
      onBlur={() => {
        // hasLabel just needs the label, so a small object stands in for the tag, which the row
        // does not have.
        if (!hasLabel({ label })) actions.current.remove(id);
      }}
      onClearButtonPress={() => actions.current.remove(id)}
    />
  );
});

/** The tags that the field offers from the start. */
const AddNewTags = observer(function AddNewTags() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const missing = t('validation-errors.isEmpty');
  // An empty list passes, so a field can be saved without tags. With tags, each of them needs a
  // label.
  const [tags, setTags, error] = useSetting('choices', [], (list) => list.every(hasLabel) || missing);
  // Blocks the add button while a tag has no label, so empty rows cannot pile up.
  const isFull = tags.every(hasLabel);
  // Limits how many rows are mounted at first. With 200 tags the list begins with 30 and grows
  // from there, while the heading shows 200 at once because it counts the tags and not the rows.
  const count = useCountGrowingOverTime(FIRST_TAGS, tags.length);

  // Written anew with each render, so a call through the ref works with the current tags even from
  // a row that has not rendered since.
  const actions = useLatest<TagActions>({
    rename: (id, label) => setTags(tags.map((tag) => (tag.value === id ? { ...tag, label } : tag))),
    // By value: a press on the button of an empty tag also ends its editing, which removes it too.
    remove: (id) => setTags(tags.filter((tag) => tag.value !== id)),
  });
  const add = () => {
    // The order is the length before adding, so a fourth tag gets 3. The random value identifies
    // the tag while its label is still empty and could not tell two tags apart.
    const tag = { label: '', value: randomUUID(), value_order: tags.length, is_default: true, tmpTag: true };
    // Skips validation, since the new tag has no label yet and would show an error before the user
    // could type.
    setTags([...tags, { ...tag, value_icon: null, icon_type: 'icon' }], false);
  };
  // The error goes just to rows without a label, although it belongs to the whole list.
  return (
    <View>
      <Label mb={8}>{tags.length > 0 ? `${t(`${TEXTS}.tags`)} (${tags.length})` : t(`${TEXTS}.tags`)}</Label>
      {tags.slice(0, count).map((tag) => (
        <TagRow
          key={tag.value}
          id={tag.value}
          label={tag.label}
          error={hasLabel(tag) ? undefined : error}
          actions={actions}
        />
      ))}
      <View style={[styles.add, !isFull && styles.disabled]}>
        <AddItemButton
          title={titleCase(t(`${TEXTS}.add-new-tag`))}
          color={adaptiveSolutionColor}
          disabled={!isFull}
          onPress={add}
        />
      </View>
    </View>
  );
});

/** Whether other solutions can use the field's tags. */
const TagKind = observer(function TagKind() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  // Private is the default until the user picks the other kind.
  const [kind, setKind] = useSetting('tag_type', 'private');
  // Each value is stored as it stands and also forms the translation keys, as in settings.private
  // and settings.private-hint. The active kind has its own test id, such as private-active.
  return (
    <View role="radiogroup" style={styles.kinds}>
      {['private', 'public'].map((value) => (
        <Touchable
          key={value}
          testID={kind === value ? `${value}-active` : value}
          accessibilityRole="radio"
          aria-checked={kind === value}
          onPress={() => setKind(value)}
        >
          <View style={styles.kind}>
            <RoundBox selected={kind === value} color={adaptiveSolutionColor} />
            <MediumFont>{t(`${TEXTS}.settings.${value}`)}</MediumFont>
          </View>
          <SmallFont style={styles.hint}>{t(`${TEXTS}.settings.${value}-hint`)}</SmallFont>
        </Touchable>
      ))}
    </View>
  );
});
