import { useContext, useEffect, useRef, useState } from 'react';
import { AddressService, type PlaceDetails, type PlacePrediction } from '@/api/AddressService';
import { withBusy } from '@/stores/withBusy';
import { Touchable } from '../buttons/Touchable';
import { useDebounce } from '../hooks/useDebounce';
import { useLoad } from '../hooks/useLoad';
import { TextInput } from '../inputs/TextInput';
import { SheetAround } from '../sheets/sheetAround';
import { makeStyles } from '../theme/makeStyles';
import { MediumFont } from '../theme/typography';

type Props = {
  value: string;
  onChangeText: (text: string) => void;
  placeholder?: string;
  /** Receives the details of the selected place. */
  onPress: (place: PlaceDetails) => void;
  testID?: string;
  accessibilityLabel?: string;
};

const TYPING_PAUSE = 1000;

const useStyles = makeStyles(({ colors }) => ({
  row: {
    justifyContent: 'center',
    minHeight: 44,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.border.mercury,
  },
}));

/** A text field that suggests addresses while typing. */
export function Autocomplete({ value, onChangeText, onPress, ...inputProps }: Props) {
  const styles = useStyles();
  const [suggestions, setSuggestions] = useState<PlacePrediction[]>([]);
  const searchedText = useDebounce(value, TYPING_PAUSE);
  const typedText = useRef(value);
  useEffect(() => {
    typedText.current = value;
  }, [value]);

  useLoad(searchedText, () => AddressService.getAutocomplete(searchedText), setSuggestions);

  const { cover } = useContext(SheetAround);
  const choosePlace = (placeId: string) =>
    withBusy(async () => {
      // "Done" and "Save" wait for the details: without them, what was typed would be stored as the place.
      const uncover = cover();
      try {
        const details = await AddressService.getDetails(placeId);
        // Drop the response when the text has changed since.
        if (details?.result && typedText.current === value) onPress(details.result);
      } finally {
        uncover();
      }
    });

  return (
    <TextInput
      {...inputProps}
      value={value}
      onChangeText={onChangeText}
      // Suggestions for another text would mislead until the member pauses and new ones arrive.
      items={value.startsWith(searchedText) ? suggestions : []}
      renderItem={({ place_id: placeId, description }, _index, blur) => (
        <Touchable
          testID="autocomplete-item"
          onPress={() => {
            blur();
            void choosePlace(placeId);
          }}
          style={styles.row}
        >
          <MediumFont numberOfLines={2}>{description}</MediumFont>
        </Touchable>
      )}
    />
  );
}
