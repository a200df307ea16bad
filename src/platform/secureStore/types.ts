export interface StoredCredentials {
  username: string
  password: string
}

/** The device's store for secrets, by service name. Without a name it reads the default entry. */
export interface SecureStore {
  getPassword(service?: string): Promise<StoredCredentials | null>
  setPassword(
    service: string,
    username: string,
    password: string,
    accessGroup?: string,
  ): Promise<void>
  resetPassword(service: string): Promise<void>
  /** Begins to read an entry that is soon to be asked for, where that takes a while. */
  prepare(service: string): void
}

export const DEFAULT_ENTRY = 'default'
