/*
 * Lays out a search field above one flat list of people grouped in sections. The component does no
 * filtering itself: the text goes out through `onSearch`, and the caller passes back the
 * `sections` that match. These are flattened into heading rows and person rows, which `renderItem`
 * tells apart by the presence of `person`. When no person row is left, the footer shows a loader
 * or a message.
 */
import { observer } from 'mobx-react-lite';
import { type ReactElement, useEffect } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { renewPeople } from '@/live/renewPeople';
import { useStores } from '@/stores/useStores';
import { NoSearchResults } from '../feedback/NoSearchResults';
import { SearchInput } from '../inputs/SearchInput';
import { ThinDivider } from '../lists/dividers';
import { KeyboardList } from '../lists/KeyboardList';
import { ChooserLoader } from '../sheets/ChooserSheet';
import { makeStyles } from '../theme/makeStyles';

interface Section<Person> {
  heading?: ReactElement;
  people: readonly Person[];
}

interface Props<Person> {
  search: string;
  onSearch: (text: string) => void;
  sections: readonly Section<Person>[];
  /**
   * `section` is the index in `sections` as passed in, so the caller can look up its own data with
   * it.
   */
  renderPerson: (person: Person, section: number) => ReactElement;
}

const useStyles = makeStyles(() => ({
  search: { marginVertical: 8, marginHorizontal: 16 },
  list: { flex: 1 },
  content: { padding: 16 },
  nextSection: { marginTop: 24 },
}));

/** The content of a sheet for finding and choosing people: a workspace may have thousands. */
export function SearchableList<Person extends { id: string }>(props: Props<Person>) {
  const { search, onSearch, sections, renderPerson } = props;
  const styles = useStyles();
  const { t } = useTranslation();
  // Runs once when the list mounts; React treats whatever `renewPeople` returns as the clean-up
  // for unmounting.
  useEffect(renewPeople, []);
  // The section index is part of each key, so a person "a" in the first two sections gives "0 a"
  // and "1 a", and the headings "0" and "1" stay distinct as well.
  const rows = sections.flatMap(({ heading, people }, section) => [
    ...(heading ? [{ key: `${section}`, section, heading }] : []),
    ...people.map((person) => ({ key: `${section} ${person.id}`, section, person })),
  ]);
  return (
    <>
      <View style={styles.search}>
        <SearchInput value={search} onInputChange={onSearch} placeholder={t('common.search')} />
      </View>
      <ThinDivider />
      <KeyboardList
        data={rows}
        renderItem={({ item: row }) =>
          'person' in row ? (
            renderPerson(row.person, row.section)
          ) : (
            <View style={row.section > 0 && styles.nextSection}>{row.heading}</View>
          )
        }
        ListFooterComponent={
          rows.some((row) => 'person' in row) ? undefined : <NobodyFound hasQuery={search !== ''} />
        }
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </>
  );
}

/** Just after the start, the members may not be there yet. */
const NobodyFound = observer(function NobodyFound({ hasQuery }: { hasQuery: boolean }) {
  // Read during render inside an observer, so the loader can give way to the message when fetching
  // ends.
  const { isMembersFetching } = useStores().memberStore;
  return isMembersFetching ? <ChooserLoader /> : <NoSearchResults hasQuery={hasQuery} />;
});
