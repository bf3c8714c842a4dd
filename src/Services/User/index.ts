export { updateUser, withUpdateUser } from './updateUser';
export {
  SUBDOMAIN_DIVISIONS_QUERY,
  UPDATE_USER_MUTATION,
  USER_ID_QUERY,
  USER_QUERY,
  USERTYPE_QUERY,
} from './user.services';
export { isEmployee, isPlusOne } from './userTypes';
export { withSubdomainDivisions, withUser, withUserId, withUserType } from './wrappers';
