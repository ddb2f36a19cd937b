/*
 * Draws a sheet of paper with a folded corner as the icon of a file. The file's type or extension
 * selects a label and a colour from a table, and one shared drawing turns these into SVG. Types
 * and extensions without an entry get a generic drawing, so there is something to show for each
 * file.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Path, Rect, Text } from 'react-native-svg';
import { isIOS } from '@/platform/device';
import { lookUp } from '@/utils/lookUp';
import { FileType, OtherFileType } from './FileType';

type Drawing = { label: string; color: string };

/**
 * Shared by more than one entry of the table, so a change here shows in each of them.
 */
const word: Drawing = { label: 'DOC', color: '#2B6CD4' };
const text: Drawing = { label: 'TXT', color: '#6A849B' };
/**
 * The fallback when the lookup finds no drawing, which includes TIFF on iOS, where the entry is
 * undefined.
 */
const AdobeOtherIcon: Drawing = { label: '', color: '#8F9DB3' };

/** The icon of each kind and extension; all others get the generic one. */
export const FORMATS_ICON: Record<string, Drawing | undefined> = {
  [FileType.Pdf]: { label: 'PDF', color: '#E5352B' },
  [FileType.Word]: word,
  [FileType.Archive]: { label: 'ZIP', color: '#B7791F' },
  [FileType.Video]: { label: 'MOV', color: '#883CD0' },
  [FileType.Music]: { label: 'MP3', color: '#EC506E' },
  [FileType.Powerpoint]: { label: 'PPT', color: '#E0592A' },
  [FileType.Spreadsheet]: { label: 'XLS', color: '#1F8F4D' },
  [OtherFileType.Tiff]: isIOS ? undefined : { label: 'TIFF', color: '#0E9AA7' },
  [OtherFileType.Csv]: { label: 'CSV', color: '#3EAC40' },
  [OtherFileType.Psd]: { label: 'PSD', color: '#0C6FC0' },
  [OtherFileType.Ai]: { label: 'AI', color: '#E07B00' },
  [OtherFileType.Eps]: { label: 'EPS', color: '#C9582B' },
  [OtherFileType.Ics]: { label: 'ICS', color: '#3A86FF' },
  [OtherFileType.Sketch]: { label: 'SKT', color: '#D99A00' },
  [OtherFileType.Svg]: { label: 'SVG', color: '#D9790B' },
  [OtherFileType.Xml]: { label: 'XML', color: '#5B7FA6' },
  [OtherFileType.VCard]: { label: 'VCF', color: '#17A3A3' },
  [OtherFileType.Txt]: text,
  [OtherFileType.Html]: text,
  [OtherFileType.Cad]: { label: 'DWG', color: '#B83280' },
  [OtherFileType.Xps]: word,
};

type Props = { type: string; fileExtension?: string; width: number; height: number };

const styles = StyleSheet.create({ preview: { alignSelf: 'center' } });

/** The icon of a file without a thumbnail. */
export function IconPreview({ type, fileExtension = '', width, height }: Props) {
  // The extension counts only within the kind "other": type "other" with "csv" gives the CSV icon,
  // while type "pdf" gives the PDF icon whatever the extension. The extension has to be in lower
  // case to match a key.
  const drawing = lookUp(FORMATS_ICON, type === FileType.Other ? fileExtension : type);
  return (
    <View testID="icon-preview" style={styles.preview}>
      <View testID={drawing ? undefined : 'icon-other'}>
        <FilePicture {...(drawing ?? AdobeOtherIcon)} width={width} height={height} />
      </View>
    </View>
  );
}

/**
 * The view box keeps its proportions inside the given size: at 30 by 50 the scale is min(30 / 40,
 * 50 / 48) = 0.75, so the sheet takes 30 by 36, centred. Labels of more than three characters,
 * such as TIFF, get a smaller font to fit the band. Without a label, three lines are drawn in the
 * colour instead.
 */
function FilePicture({ label, color, width, height }: Drawing & { width: number; height: number }) {
  return (
    <Svg width={width} height={height} viewBox="0 0 40 48" aria-hidden>
      <Path
        d="M6 1h20l11 11v32a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3V4a3 3 0 0 1 3-3z"
        fill="#F4F7F9"
        stroke="#C9D4DC"
      />
      <Path d="M26 1l11 11H28a2 2 0 0 1-2-2z" fill="#C9D4DC" />
      {label ? (
        <>
          <Rect x={0} y={24} width={34} height={15} rx={3} fill={color} />
          <Text
            x={17}
            y={35}
            textAnchor="middle"
            fontSize={label.length > 3 ? 9 : 11}
            fontWeight="700"
            fontFamily="SFProText-Bold"
            fill="#FFFFFF"
          >
            {label}
          </Text>
        </>
      ) : (
        <Path d="M10 20h20M10 27h20M10 34h12" stroke={color} strokeWidth={2.5} strokeLinecap="round" />
      )}
    </Svg>
  );
}
