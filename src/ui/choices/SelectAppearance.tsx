/*
 * Lets the user give a choice an icon or emoji and a colour, and hands over the result in one
 * piece. The content copies the look of the choice into a draft; both tabs send partial changes
 * that are merged into it, and the preview is drawn from it. The caller gets the draft when "Done"
 * is pressed, after which the sheet closes. Closing the sheet in another way calls the close
 * handler alone, so the draft is not submitted.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { getIconLabel } from '@/i18n/writing';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { KeyboardScrollView } from '@/platform/KeyboardScrollView';
import { pressedState } from '../buttons/pressedState';
import { Touchable } from '../buttons/Touchable';
import { useDebounce } from '../hooks/useDebounce';
import { useDraft } from '../hooks/useDraft';
import { useIsLowWindow } from '../hooks/useIsLowWindow';
import { SelectIcon } from '../icons/SelectIcon';
import { SearchInput } from '../inputs/SearchInput';
import { HeaderDivider } from '../lists/dividers';
import { usePagedTabs } from '../navigation/usePagedTabs';
import { FormSheetModal } from '../sheets/FormSheetModal';
import { ModalHeader } from '../sheets/ModalHeader';
import { withAlpha } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { SmallFont } from '../theme/typography';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';
import { useTheme } from '../theme/useTheme';
import { accountTopBarStyle } from './accountTopBarStyle';
import { EmojiSelector } from './EmojiSelector';
import { filterIconsByText, groupedIcons } from './groupedIcons';
import { HorizontalColorPicker } from './HorizontalColorPicker';
import { SelectIconType } from './selectVocabulary';

/**
 * The part of a choice that the sheet can change. Its fields may be left out, so the same type
 * serves for the whole draft and for a partial change.
 */
export type ChoiceAppearance = Pick<ChoiceModel, 'icon_type' | 'value_icon' | 'value_color'>;

type Props = {
  isVisible: boolean;
  choice: ChoiceModel;
  handleClose: () => void;
  /** Called by "Done", before the sheet closes. */
  handleSubmit: (appearance: ChoiceAppearance) => void;
};

/**
 * The keys have to match the names of the screens in the navigator below; undefined means that
 * neither takes route parameters.
 */
const Tabs = createMaterialTopTabNavigator<Record<'icon' | 'emoji', undefined>>();

const useStyles = makeStyles(({ colors, isLightTheme }) => ({
  preview: {
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: isLightTheme ? colors.container.background : colors.main.dark,
  },
  tile: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: isLightTheme ? colors.main.light : colors.container.fieldTag,
  },
  tabs: { flex: 1 },
  icons: { padding: 16 },
  line: {
    height: 2,
    marginVertical: 16,
    backgroundColor: isLightTheme ? colors.container.background : colors.dividers.headerDivider,
  },
  title: {
    marginTop: 20,
    marginBottom: 8,
    textTransform: 'uppercase',
    color: isLightTheme ? colors.texts.labelGray : colors.materialColorPalette.colorOnBackground,
  },
  group: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingBottom: 16 },
  icon: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  emojis: { flex: 1, padding: 10 },
}));

/** The sheet in which a choice gets its icon or emoji, and the colour of its icon. */
export function SelectAppearance({ isVisible, handleClose, ...props }: Props) {
  // Visibility concerns the modal alone. The remaining props go to the content, which holds the
  // draft.
  return (
    <FormSheetModal testID="select-appearance" isVisible={isVisible} onClose={handleClose}>
      <Content {...props} handleClose={handleClose} />
    </FormSheetModal>
  );
}

/**
 * Reads the choice to fill the draft and never writes to it. The preview and both tabs show the
 * draft, so closing without "Done" leaves nothing to undo.
 */
const Content = observer(function Content({ choice, handleClose, handleSubmit }: Omit<Props, 'isVisible'>) {
  const styles = useStyles();
  const { t } = useTranslation();
  // A low window drops the preview, which leaves its 72 points of height to the tabs.
  const isLowWindow = useIsLowWindow();
  const { adaptiveSolutionColor: primaryColor, theme } = useAdaptiveSolutionColor();
  // With lazy, a tab is drawn when it is first opened, so the emoji data is not loaded for someone
  // who only picks an icon or a colour.
  const pagedTabs = usePagedTabs(true, { ...accountTopBarStyle(primaryColor, theme), lazy: true });
  // Copies all three fields, so that a submitted draft also carries those that were not touched:
  // if only the colour is changed, the icon and its type still go along.
  const [appearance, setAppearance] = useDraft<ChoiceAppearance>('appearance', () => ({
    icon_type: choice.icon_type,
    value_icon: choice.value_icon,
    value_color: choice.value_color,
  }));
  // The icon field holds either the name of an icon or the emoji itself, and the type tells which.
  // The two therefore have to change together.
  const { icon_type: type, value_icon: icon, value_color: color } = appearance;
  // Merges into the draft, so a colour press keeps the icon: { value_icon: 'star', value_color:
  // 'red' } with the change { value_color: 'blue' } becomes a blue star. Each call starts from the
  // draft of this render, so changes that belong together, such as an icon and its type, must go
  // in one call.
  const change = (changes: ChoiceAppearance) => setAppearance({ ...appearance, ...changes });
  return (
    <>
      <ModalHeader
        hasTopBar
        title={t('appearance.title')}
        leftComponent="title"
        rightComponent="done"
        rightComponentAction={() => {
          // Submits even if nothing was changed; the caller then gets the look with which the
          // draft began.
          handleSubmit(appearance);
          handleClose();
        }}
      />
      <HeaderDivider />
      {isLowWindow ? null : (
        <View testID="appearance-preview" style={styles.preview}>
          <View style={styles.tile}>
            {icon ? (
              <SelectIcon
                isEmoji={type === SelectIconType.emoji}
                icon={icon}
                fill={color || theme.colors.icon.regentGray}
                fontSize="medium"
              />
            ) : null}
          </View>
        </View>
      )}
      <View style={styles.tabs}>
        <Tabs.Navigator {...pagedTabs}>
          <Tabs.Screen name="icon" options={{ title: t('appearance.icon-tab-title') }}>
            {() => <IconAppearance appearance={appearance} onChange={change} />}
          </Tabs.Screen>
          <Tabs.Screen name="emoji" options={{ title: t('appearance.emoji-tab-title') }}>
            {() => (
              <View style={styles.emojis}>
                <EmojiSelector
                  primaryBorderColor={primaryColor}
                  onEmojiSelected={(emoji) => change({ value_icon: emoji, icon_type: SelectIconType.emoji })}
                />
              </View>
            )}
          </Tabs.Screen>
        </Tabs.Navigator>
      </View>
    </>
  );
});

type IconAppearanceProps = {
  appearance: ChoiceAppearance;
  /**
   * Gets only the fields that change: a colour press sends the colour, an icon press sends the
   * icon with its type.
   */
  onChange: (changes: ChoiceAppearance) => void;
};

/**
 * Shows the colour strip above the groups of icons. The search field shows each keystroke at once,
 * while the groups follow the debounced text, and a press on a colour or icon goes up to the draft
 * instead of being kept here.
 */
function IconAppearance({ appearance, onChange }: IconAppearanceProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { colors } = useTheme().currentTheme;
  const [search, setSearch] = useState('');
  // Filtering and drawing all the groups again for each letter would slow down typing, so they
  // wait for a pause.
  const text = useDebounce(search, 100);
  // Trimmed, so that a space after a word does not change the result: 'star ' finds the same icons
  // as 'star'.
  const groups = useMemo(() => filterIconsByText(groupedIcons, text.trim()), [text]);
  // Without a colour, the icons are drawn in a neutral colour of the theme, and the chosen one
  // gets no tinted background, since the tint is made from the colour of the choice.
  const { value_color: color, value_icon: chosen } = appearance;
  return (
    <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.icons}>
      <HorizontalColorPicker
        activeColor={color}
        handleColorPress={(value_color) => onChange({ value_color })}
      />
      <View style={styles.line} />
      <SearchInput value={search} onInputChange={setSearch} placeholder={t('common.search')} />
      {groups.map(({ name, icons }) => (
        <View key={name}>
          <SmallFont accessibilityRole="header" style={styles.title}>
            {t(`single-select-icon-group.${name}`)}
          </SmallFont>
          <View style={styles.group}>
            {icons.map((icon, index) => (
              <Touchable
                key={icon}
                testID={`choice-icon-${icon}`}
                accessibilityLabel={getIconLabel(icon, t(`single-select-icon-group.${name}`), index)}
                {...pressedState(icon === chosen)}
                onPress={() => onChange({ value_icon: icon, icon_type: SelectIconType.icon })}
                style={[
                  styles.icon,
                  icon === chosen && !!color && { backgroundColor: withAlpha(color, 0.2) },
                ]}
              >
                <SelectIcon icon={icon} fill={color || colors.icon.regentGray} fontSize="medium" />
              </Touchable>
            ))}
          </View>
          <HeaderDivider />
        </View>
      ))}
    </KeyboardScrollView>
  );
}
