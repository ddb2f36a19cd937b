/*
 * Lists the member's sessions and ends the other ones on request. The loaded list is not edited:
 * the ids of ended sessions are kept in a set beside it and filtered out, so a row goes without a
 * new request for the list. A second set holds the ids whose request is still running, which
 * disables and dims their buttons. The rows are drawn by Session, which gets the state or the
 * button as its children.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { quietly } from '@/api/api';
import { sendDeletion } from '@/api/recoveries';
import { UserProfileService } from '@/api/UserProfileService';
import { useTranslation } from '@/i18n/useTranslation';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { Touchable } from '@/ui/buttons/Touchable';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { SimpleLoader } from '@/ui/feedback/SimpleLoader';
import { useLoad } from '@/ui/hooks/useLoad';
import { ThinDivider } from '@/ui/lists/dividers';
import { makeStyles } from '@/ui/theme/makeStyles';
import { centredContent } from '@/ui/theme/Space';
import { LargeFont, MediumFont, SmallFont } from '@/ui/theme/typography';
import { outlastSecondPress } from '@/utils/outlastSecondPress';
import { getSessionTexts } from './getSessionTexts';
import { Session } from './Session';

/**
 * The style "pressed" dims a label for as long as its request runs, not just during the touch.
 */
const useStyles = makeStyles(({ colors, accents }) => ({
  screen: { flex: 1 },
  content: { ...centredContent, padding: 16, gap: 20 },
  heading: { color: colors.texts.inputText },
  online: { color: colors.texts.mediumGreen },
  press: { alignSelf: 'flex-start', marginTop: 6 },
  pressed: { opacity: 0.4 },
  terminate: { color: accents.error },
  note: { padding: 16, textAlign: 'center', fontWeight: '400', color: colors.texts.mediumGray },
}));

/** The session of this device, and the member's others, which can be ended. */
export function ActiveSessions() {
  const { t } = useTranslation();
  const styles = useStyles();
  // The inset is added to the note's own padding of 16, so an inset of 34 gives 50 and keeps the
  // text clear of the screen's lower edge.
  const { bottom } = useSafeAreaInsets();
  // The sets are replaced and not changed in place, since React renders again only for a new
  // object.
  const [endedIds, setEndedIds] = useState<ReadonlySet<string>>(new Set());
  // A set and not a single id, because several sessions can be ending at the same time.
  const [endingIds, setEndingIds] = useState<ReadonlySet<string>>(new Set());
  const {
    data = [],
    isLoading,
    hasFailed,
    retry,
  } = useLoad('sessions', () => UserProfileService.getActiveSessions(quietly));
  // Undefined where no session is marked as current; the first heading and its row are then left
  // out.
  const current = data.find((session) => session.is_current);
  // The current session is left out here, so it gets no button that would end it.
  const others = data.filter(({ id, is_current }) => !is_current && !endedIds.has(id));

  const terminate = async (id: string) => {
    // Builds on the latest set and not on the one of this render. With A still running, a press on
    // B gives A and B; a set from an older render could drop A.
    setEndingIds((ids) => new Set(ids).add(id));
    try {
      // Also when it has ended elsewhere, or in an attempt whose answer was lost.
      const isEnded = await outlastSecondPress(
        sendDeletion((option) => UserProfileService.terminateSessionById(id, option)),
      );
      // A missing answer, null or undefined, counts as ended, while false leaves the row in place.
      if (isEnded ?? true) setEndedIds((ids) => new Set(ids).add(id));
    } catch (error) {
      // The row stays after a failure and its button works again, so the member can retry.
      void ErrorReportingService.captureException(error, { session: id });
    } finally {
      // Runs after success and failure alike. It takes out just this id, so the buttons of other
      // running requests stay disabled.
      setEndingIds((ids) => new Set([...ids].filter((ending) => ending !== id)));
    }
  };

  // Shown on each button, and also the start of its accessibility label, where the session's texts
  // follow to tell the otherwise equal buttons apart.
  const terminateLabel = t('user-profile.active-sessions.terminate-button');
  // Loading and failure have to be handled before the check for an empty list, because the list
  // also defaults to empty while there is no data.
  if (isLoading) return <SimpleLoader />;
  if (hasFailed) return <LoadFailure onRetry={retry} />;
  if (data.length === 0) return null;
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        {current ? (
          <>
            <LargeFont style={styles.heading}>{t('user-profile.active-sessions.current-session')}</LargeFont>
            <View testID="current-session">
              <Session sessionModel={current} showDateTime={false}>
                <SmallFont style={styles.online}>{t('member-directory.filters.online')}</SmallFont>
              </Session>
            </View>
          </>
        ) : null}
        {others.length > 0 ? (
          <LargeFont style={styles.heading}>{t('user-profile.active-sessions.active-sessions')}</LargeFont>
        ) : null}
        {others.map((session) => (
          <View key={session.id} testID="active-session">
            <Session sessionModel={session}>
              <Touchable
                accessibilityLabel={`${terminateLabel}: ${Object.values(getSessionTexts(session, t)).join(', ')}`}
                hitSlop={8}
                disabled={endingIds.has(session.id)}
                onPress={() => void terminate(session.id)}
                style={styles.press}
              >
                <MediumFont style={[styles.terminate, endingIds.has(session.id) && styles.pressed]}>
                  {terminateLabel}
                </MediumFont>
              </Touchable>
            </Session>
          </View>
        ))}
      </ScrollView>
      <ThinDivider />
      <SmallFont style={[styles.note, { paddingBottom: bottom + 16 }]}>
        {t('user-profile.active-sessions.terminate-recommendation')}
      </SmallFont>
    </View>
  );
}
