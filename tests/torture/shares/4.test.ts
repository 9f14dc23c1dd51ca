import { tortureShare } from '../torture.ts';

tortureShare(4);
