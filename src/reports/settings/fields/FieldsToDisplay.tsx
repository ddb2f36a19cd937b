/*
 * Edits which fields are visible and in what order, as a draft that reaches the caller through
 * `onDone`. Two states make up the draft: `visible`, an ordered list of slugs and part addresses,
 * and `available`, the fields that can still be added; adding, removing and clearing must update
 * both or the two lists drift apart. What is drawn is derived from them on each render: slugs are
 * resolved to fields, narrowed by the search and split between the sortable rows and the footer.
 * Drags and single steps end in the same `reorder`, which may refuse an order.
 */
import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import { useTranslation } from '@/i18n/useTranslation';
import { extractParentSlug } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import {
  AUTO_NUMBER,
  defaultField,
  filterStructure,
  performAddField,
  performRemoveField,
  reorderFields,
  showField,
} from '@/model/reports/fieldsToDisplay';
import { getAllParseFields } from '@/model/reports/filterFields';
import { useParams } from '@/navigation/useParams';
import { haptics } from '@/platform/haptics';
import { hasCoverImage } from '@/report-engine/hasCoverImage';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { NoResultsFound } from '@/ui/fields/NoResultsFound';
import { SelectedFields } from '@/ui/fields/SelectedFields';
import { SearchInput } from '@/ui/inputs/SearchInput';
import { ThinDivider } from '@/ui/lists/dividers';
import { MovableItem } from '@/ui/lists/MovableItem';
import { SortableRows } from '@/ui/lists/SortableRows';
import { makeStyles } from '@/ui/theme/makeStyles';
import { filterMap, isEqual } from '@/utils/lists';
import { createMatcher } from '@/utils/search';
import { sortBy } from '@/utils/sortBy';
import { SettingsEditor } from '../SettingsEditor';
import { FieldsListFooter } from './FieldsListFooter';
import { FieldsListHeader } from './FieldsListHeader';

const VIBRATION_TIME = 100;

const useStyles = makeStyles(() => ({
  search: { paddingHorizontal: 16, paddingVertical: 12 },
  list: { flex: 1 },
  content: { paddingTop: 12, paddingBottom: 32 },
  noResults: { marginTop: 48 },
}));

const toSlug = ({ slug }: FieldModel) => slug;

/** A compound field is not offered once the field itself and all of its parts are visible. */
function isOffered({ slug, params }: FieldModel, visible: readonly string[]): boolean {
  // A field that still has entries in `nested` stays on offer even when it is visible itself,
  // since its parts can be added separately. With `visible` as `['price']`, a plain field `price`
  // gives false, but a compound field of that slug with one part left gives true.
  return Boolean(params.nested?.length) || !visible.includes(slug);
}

/** Selects and reorders the visible fields; the caller saves the result. */
export const FieldsToDisplay = observer(function FieldsToDisplay() {
  const { structure, visibleFields, onDone } = useParams('FieldsToDisplay');
  const styles = useStyles();
  const { t } = useTranslation();
  const { currentApplication, reportId } = useCurrentSolution();
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const [search, setSearch] = useState('');
  // `visibleFields` only seeds this state and afterwards serves as the baseline for `hasChanges`.
  // If the parameter changed later, the draft would not follow it.
  const [visible, setVisible] = useState(visibleFields);
  // Given as a function so that the structure is filtered for the first render only.
  const [available, setAvailable] = useState(() => filterStructure(structure, visibleFields));
  // Counts the rejected moves, which the list has to revert.
  const [revision, setRevision] = useState(0);
  // The sheet also edits the cards of linked records, which have no cover image of their own.
  const [isOfReport] = useState(() => structure === currentApplication.structure);

  const fields = useMemo(
    () => new Map(getAllParseFields(structure).map((field) => [field.slug, field])),
    [structure],
  );
  const matches = createMatcher(search);
  const isFound = ({ label }: FieldModel) => matches(label);
  // Narrower than `visible`: entries that resolve to no field, and fields that are hidden or have
  // an empty label, get no row. They remain in `visible`, and `onDone` still receives them.
  const selected = filterMap(visible, (slug) => fields.get(slug)).filter(
    (field) => field.label !== '' && !field.params.hidden,
  );
  // `selected` disregards the search and `shown` follows it. Removal is disabled by the length of
  // `selected`, so a search that leaves one row out of five does not lock that row.
  const shown = selected.filter(isFound);
  const offered = sortBy(available, ({ label }) => label.toLowerCase()).filter(
    (field) => isOffered(field, visible) && isFound(field),
  );

  // Rows dropped above a fixed row go below it, where they would otherwise be refused.
  const titleMode = shown.some(({ slug }) => slug === AUTO_NUMBER) ? 'non-draggable' : 'fixed-order';

  const remove = (slug: string) => {
    setVisible(visible.filter((other) => other !== slug));
    setAvailable(performRemoveField(available, structure, slug));
  };
  const add = (slug: string) => {
    setVisible(showField(visible, slug));
    setAvailable(performAddField(available, slug));
  };
  // Keeps one field where there is one to keep: the default field if it is visible, otherwise the
  // first of `selected`, whatever the search shows. If `selected` holds `b` and `c` and the
  // default field is not visible, `remaining` is `['b']`. The available fields are then rebuilt
  // from the whole structure instead of being added back one by one.
  const clear = () => {
    const remaining = visible.includes(defaultField) ? [defaultField] : selected.slice(0, 1).map(toSlug);
    setVisible(remaining);
    setAvailable(filterStructure(structure, remaining));
  };
  // The rows cover only what is shown, so during a search `reordered` is shorter than `visible`.
  // `reorderFields` therefore gets both lists, and a falsy result means that the order is refused.
  const reorder = (reordered: readonly FieldModel[]) => {
    const slugs = reorderFields(visible, reordered.map(toSlug));
    // A refused order leaves `visible` as it was, so nothing in the data would tell the list to
    // move the dropped row back. The raised `revision` reaches it as `orderKey` and does so.
    if (slugs) setVisible(slugs);
    else setRevision(revision + 1);
  };
  // Steps count in `shown`, so a row passes its neighbour on screen even if entries without a row
  // lie between them in `visible`. Moving `b` by 1 in `[a, b, c]` gives `from` 1 and `to` 2;
  // taking it out leaves `[a, c]` and putting it back gives `[a, c, b]`.
  const move = (field: FieldModel, step: -1 | 1) => {
    const from = shown.indexOf(field);
    const to = from + step;
    // A step past either end is ignored. `toSpliced` returns copies, so `shown` itself is not
    // altered.
    if (to >= 0 && to < shown.length) reorder(shown.toSpliced(from, 1).toSpliced(to, 0, field));
  };
  // Looks slugs up among the top-level fields of `structure`, unlike `fields` above. A visible
  // part is first reduced to the slug of its parent, so the caller receives the compound field in
  // its place.
  const getFields = () => {
    const bySlug = new Map(structure.map((field) => [field.slug, field]));
    return filterMap(visible, (slug) => bySlug.get(extractParentSlug(slug)));
  };

  // `scroller` goes to both the scroll view and the sortable rows, which need it to scroll the
  // page while a row is dragged. Only the handle of the default field takes `titleMode`; the
  // others stay draggable.
  return (
    <SettingsEditor
      title={t('modals.fields-to-display')}
      hasChanges={!isEqual(visible, visibleFields)}
      onDone={() => onDone(visible, getFields())}
    >
      <View style={styles.search}>
        <SearchInput
          value={search}
          onInputChange={setSearch}
          placeholder={t('fields-to-display.placeholder')}
        />
      </View>
      <ThinDivider />
      <Animated.ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        <FieldsListHeader
          visibleFieldCount={shown.length}
          hasCoverImage={isOfReport && hasCoverImage([...shown, ...offered], reportId)}
          onClearAll={clear}
        />
        <SortableRows
          orderKey={revision}
          data={shown}
          keyExtractor={({ slug }) => slug}
          customHandle
          scrollableRef={scroller}
          activeItemScale={1.05}
          onDragStart={() => haptics.vibrate(VIBRATION_TIME)}
          onDragEnd={({ data }) => reorder(data)}
          renderItem={({ item: field }) => (
            <Sortable.Handle mode={field.slug === defaultField ? titleMode : 'draggable'}>
              <MovableItem onMove={(step) => move(field, step)}>
                <SelectedFields
                  item={field.slug}
                  fieldItem={field}
                  viewable={false}
                  disabled={selected.length === 1}
                  callback={remove}
                />
              </MovableItem>
            </Sortable.Handle>
          )}
        />
        <FieldsListFooter availableFields={offered} selectedFieldSlugs={visible} callback={add} />
        {shown.length + offered.length === 0 ? <NoResultsFound style={styles.noResults} /> : null}
      </Animated.ScrollView>
    </SettingsEditor>
  );
});
