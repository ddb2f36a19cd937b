/*
 * Declares the route's parameters, which are the picker's own props plus those of a sheet, and
 * shows the picker with them.
 */
import { useNavigation } from '@react-navigation/native';
import { useParams } from '@/navigation/useParams';
import type { SheetParams } from '@/stores/SolutionIdContext';
import { FieldPicker, type FieldPickerProps } from './FieldPicker';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    selectFieldModal: FieldPickerProps & SheetParams;
  }
}

/** The sheet for choosing a field. */
export function SelectFieldModal() {
  const params = useParams('selectFieldModal');
  const navigation = useNavigation();
  return (
    <FieldPicker
      {...params}
      onDone={(slug) => {
        // Standing after the spread, this handler replaces the caller's, which still receives the
        // slug before the sheet goes back.
        params.onDone(slug);
        navigation.goBack();
      }}
    />
  );
}
