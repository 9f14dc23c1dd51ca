import ENVIRONMENT from '@/environment';
import { client } from '../../clients';

/** The shop's own sign-in. The app's session holds there, too. */
export const ZARVIK_MALL_AUTH_GRAPHQL_CLIENT = client(ENVIRONMENT.ZARVIKMALL_SERVER, 'auth/graphql/');
