import { runReported } from './runReported';
import { startupLoads } from './startupLoads';

startupLoads.forEach(runReported);
