export { Shadow } from '@/common/kit/Shadow';
