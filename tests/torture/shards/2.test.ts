import { runShard } from '../runShard.ts';

runShard(2);
