/*
 * Shows outside content in a frame of fixed height. getEmbedWidgetSource turns the widget's
 * parameters into an address or a piece of HTML, and ForeignPage loads whichever it gets, together
 * with a script that sets the viewport. The widget types listed here share this one path: the
 * source depends on the parameters and not on the type.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { WidgetOf } from '@/api/widgetModels';
import { ForeignPage } from '@/platform/ForeignPage';
import { useStores } from '@/stores/useStores';
import { SimpleLoader } from '@/ui/feedback/SimpleLoader';
import { DASHBOARD_CONTAINER_HEIGHT } from '../../dashboardSizes';
import type { WidgetProps } from '../../WidgetProps';
import { getEmbedWidgetSource, INJECTED_JAVASCRIPT } from './embedSource';

type EmbedType =
  | 'vimeo-widget'
  | 'youtube-widget'
  | 'google-docs-widget'
  | 'google-sheets-widget'
  | 'google-slides-widget'
  | 'facebook-widget'
  | 'linkedin-widget'
  | 'twitter-widget'
  | 'figma-widget'
  | 'invision-widget'
  | 'custom-html-widget'
  | 'webpage-widget';

const styles = StyleSheet.create({ page: { height: DASHBOARD_CONTAINER_HEIGHT.M } });

/** A page from outside: a web site, a document, a player, a post, or HTML written by a member. */
export const EmbedWidget = observer(function EmbedWidget({ widget }: WidgetProps<WidgetOf<EmbedType>>) {
  const { selectedLanguage } = useStores().userPreferencesStore;
  // The language matters for Google's pages alone, where it is added to the query.
  const source = getEmbedWidgetSource(widget.params, selectedLanguage.value);
  // Without a usable address or HTML the widget renders nothing, not even an empty frame.
  if (!source) return null;
  return (
    <View style={styles.page}>
      <ForeignPage
        source={source}
        title={widget.name}
        injectedScript={INJECTED_JAVASCRIPT}
        Loader={SimpleLoader}
      />
    </View>
  );
});
