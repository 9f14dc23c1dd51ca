export { Contacts as ZarvikLoadContacts } from './Contacts';
