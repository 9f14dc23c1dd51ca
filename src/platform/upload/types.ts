/** A file on the phone, as the camera and the pickers hand it over. */
export interface UploadFile {
  uri: string;
  name: string;
  type: string;
}
