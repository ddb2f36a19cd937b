/*
 * Draws one menu row whose icon, text and press action follow the state of a download task. While
 * the task is loading, the row shows a ring with the percentage and a press cancels it. In every
 * other state, a press calls the start handler. The task belongs to the caller; the row keeps no
 * state of its own.
 */
import { observer } from 'mobx-react-lite';
import Svg, { Circle, Rect } from 'react-native-svg';
import { useTranslation } from '@/i18n/useTranslation';
import type { DownloadItemModel } from '@/stores/DownloadManager';
import { CircleCheckmarkIcon, icon, line } from '../icons/icons';
import { useAdaptiveSolutionColor } from '../theme/useAdaptiveSolutionColor';
import { FileAction } from './FileAction';

const DownloadIcon = icon('DownloadIcon', line('M12 4v11M7.5 10.5L12 15l4.5-4.5M5 19.5h14'), 20);

type Props = {
  /** Undefined until a download was started. */
  task?: DownloadItemModel;
  onPress: () => void;
  onCancel: () => void;
};

/** Starts the download of a file, shows its progress, and cancels it. */
export const DownloadActionButton = observer(function DownloadActionButton({
  task,
  onPress,
  onCancel,
}: Props) {
  const { t } = useTranslation();
  const { adaptiveSolutionColor: color } = useAdaptiveSolutionColor();
  // A task that is missing, complete or stopped falls through to the row below, so a press after
  // completion calls onPress again.
  if (task?.isLoading) {
    return (
      <FileAction
        testID="download-action"
        icon={<ProgressRing percent={task.progress} color={color} />}
        title={t('common.loading')}
        detail={`(${task.progress}%)`}
        onPress={onCancel}
      />
    );
  }
  return (
    <FileAction
      testID="download-action"
      icon={task?.isComplete ? <CircleCheckmarkIcon size={20} fill={color} /> : <DownloadIcon fill={color} />}
      title={t(task?.isComplete ? 'common.downloaded' : 'field-types.files-and-images.download')}
      onPress={onPress}
    />
  );
});

const RADIUS = 7;
/**
 * The circumference, about 43.98. At 25 percent the dash offset is 0.75 of it, about 32.99, which
 * leaves a quarter of the ring visible.
 */
const LENGTH = 2 * Math.PI * RADIUS;

/**
 * A circle's stroke begins at three o'clock; the turn of -90 degrees about the centre makes
 * progress begin at the top.
 */
function ProgressRing({ percent, color }: { percent: number; color: string }) {
  const circle = { cx: 8, cy: 8, r: RADIUS, stroke: color, strokeWidth: 2, fill: 'none' };
  return (
    <Svg width={16} height={16} viewBox="0 0 16 16" aria-hidden>
      <Circle {...circle} strokeOpacity={0.24} />
      <Circle
        {...circle}
        strokeDasharray={LENGTH}
        strokeDashoffset={LENGTH * (1 - percent / 100)}
        transform="rotate(-90 8 8)"
      />
      <Rect x={5.5} y={5.5} width={5} height={5} rx={1} fill={color} />
    </Svg>
  );
}
