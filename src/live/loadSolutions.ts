import type { AlertOption } from '@/api/api';
import { SolutionService } from '@/api/SolutionService';
import { getStores } from '@/stores/getStores';
import { loadBeneathPushes } from './loadBeneathPushes';
import { WebsocketType } from './WebSocketMessage';

/** Loads the solutions that the member may see. */
export async function loadSolutions(alerts?: AlertOption): Promise<void> {
  const load = () => SolutionService.getSolutions(alerts);
  await loadBeneathPushes([WebsocketType.solution], load, getStores().solutionListStore.setSolutions);
}
