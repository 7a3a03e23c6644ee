/** Allows one batch of files to be posted to the object storage. */
export interface UploadPolicy {
  /** Where the form goes; what is stored there is found under it. */
  host: string
  policy: string
  AccessKeyId: string
  signature: string
  'x-oss-signature-version': string
  'x-oss-credential': string
  'x-oss-date': string
  'x-oss-security-token': string
}
