/*
 * Shows a button in the solution's colour, with an optional description below it, and opens the
 * stored meeting address when it is pressed. The press goes through openMeeting, which completes
 * the address, checks its scheme and hands it to the platform. Errors on the way are reported to
 * the error service and not shown to the member. Label and icon share one colour, derived from
 * that of the button.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import type { WidgetOf } from '@/api/widgetModels';
import { useTranslation } from '@/i18n/useTranslation';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { canOpenUrl, openUrl } from '@/platform/openUrl';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { Touchable } from '@/ui/buttons/Touchable';
import { icon, line } from '@/ui/icons/icons';
import { getTextColorOn } from '@/ui/theme/colors';
import { makeStyles } from '@/ui/theme/makeStyles';
import { SmallFont } from '@/ui/theme/typography';
import { addHttpsPrefix } from '@/utils/validators';
import type { WidgetProps } from '../../WidgetProps';

/** The web, and the meeting apps' own schemes. Another member wrote the address: it must not open any other app. */
const MEETING_URL = /^(https?|zoommtg|zoomus):/i;

const ConferencingIcon = icon(
  'ConferencingIcon',
  line('M5 6.5h8a2 2 0 0 1 2 2v7a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2v-7a2 2 0 0 1 2-2zM15 11l6-3.5v9L15 13z'),
);

const useStyles = makeStyles(({ colors, text }) => ({
  block: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 10, paddingVertical: 10 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    maxWidth: '100%',
    paddingVertical: 8,
    paddingHorizontal: 20,
    borderRadius: 100,
  },
  title: { flexShrink: 1, fontFamily: text.family.medium },
  description: { textAlign: 'center', color: colors.texts.darkBlue },
}));

async function openMeeting(text: string) {
  // Services show the addresses of their meetings without "https://".
  const url = /^[a-z]+:/i.test(text) ? text : addHttpsPrefix(text);
  // Covers both awaited calls, so a failed launch ends in a report and the promise given to the
  // press handler does not reject.
  try {
    // The scheme is tested first, so the platform is not even asked about others: "tel:123" keeps
    // its scheme, fails the test, and the press does nothing. The same silence follows when the
    // device cannot open the address.
    if (MEETING_URL.test(url) && (await canOpenUrl(url))) await openUrl(url);
  } catch (error) {
    void ErrorReportingService.captureException(error);
  }
}

/** A button that opens a video meeting. */
export const ConferencingWidget = observer(function ConferencingWidget({
  widget,
}: WidgetProps<WidgetOf<'google-meet-widget' | 'zoom-widget'>>) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { adaptiveSolutionColor } = useCurrentSolution();
  const color = getTextColorOn(adaptiveSolutionColor);
  const { url, description } = widget.params;
  return (
    <View style={styles.block}>
      <Touchable
        accessibilityRole="link"
        onPress={() => openMeeting(url.trim())}
        style={[styles.button, { backgroundColor: adaptiveSolutionColor }]}
      >
        <ConferencingIcon fill={color} />
        <SmallFont style={[styles.title, { color }]}>
          {t('dashboard.widgets.conference.conference-button')}
        </SmallFont>
      </Touchable>
      {description ? <SmallFont style={styles.description}>{description}</SmallFont> : null}
    </View>
  );
});
