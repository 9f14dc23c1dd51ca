import { tortureShare } from '../torture.ts';

tortureShare(2);
