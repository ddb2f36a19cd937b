/*
 * Shows a search illustration with a title and a hint, and also announces the title. The view
 * takes no touches, so it does not block what lies beneath it.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { EmptyListPlaceholder } from '../feedback/EmptyListPlaceholder';
import { useAnnouncement } from '../feedback/useAnnouncement';
import { Illustration } from '../icons/illustrations';

/** Shown when no field matches the search. */
export function NoResultsFound({ style }: { style?: StyleProp<ViewStyle> }) {
  const { t } = useTranslation();
  const title = t('fields-to-display.no-results-found');
  // The effect depends on the text, so rendering again with the same title does not repeat the
  // announcement.
  useAnnouncement(title);
  return (
    <View role="status" pointerEvents="none" style={style}>
      <EmptyListPlaceholder
        image={
          <View testID="no-results-found-image">
            <Illustration sign="search" />
          </View>
        }
        title={title}
        subtitle={t('fields-to-display.try-changing')}
      />
    </View>
  );
}
