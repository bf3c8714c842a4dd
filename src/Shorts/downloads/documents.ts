import { graphql } from '@/state/graphql';

export const FILE_DOWNLOAD_FRAGMENT = graphql(`
  fragment FileDownload on FileDownload @_unmask {
    __typename
    id
    url
    relativeFilePath
    mime
    downloaded
    downloading
    error
    received
    total
  }
`);

export const DOWNLOADED_FILE_PATH_FRAGMENT = graphql(`
  fragment DownloadedFile on FileDownload @_unmask {
    __typename
    relativeFilePath
  }
`);

export const ASSET_TOKEN_FRAGMENT = graphql(`
  fragment AssetToken on AssetToken @_unmask {
    assetToken
  }
`);

export const ASSET_TOKEN_QUERY = graphql(`
  query AssetToken {
    getAssetToken(input: { isMobile: true }) {
      assetToken
    }
  }
`);

export const START_FILE_DOWNLOAD_MUTATION = graphql(`
  mutation StartFileDownload($id: String!, $tool: JSON, $url: String!) {
    startFileDownload(id: $id, tool: $tool, url: $url) @client
  }
`);

export const REMOVE_FILE_DOWNLOAD_MUTATION = graphql(`
  mutation RemoveFileDownload($id: String!, $url: String!) {
    removeFileDownload(id: $id, url: $url) @client
  }
`);
